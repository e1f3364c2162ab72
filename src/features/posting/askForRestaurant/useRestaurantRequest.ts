import { useState } from 'react';

import { isEmailValid } from '@/app/utils/text';
import { showFailure } from '@/components/flash/showFailure';
import { useUnsaved } from '@/components/forms/useUnsaved';
import { useOnePress } from '@/components/useOnePress';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';

import { requestRestaurant, type WantedRestaurant } from './requestRestaurant';

const emptyRequest: WantedRestaurant = { restName: '', restAddress: '', restCity: '', restCountry: '', remarks: '' };

type Problems = Partial<Record<keyof WantedRestaurant | 'name' | 'email', string>>;

/** The state of the form that asks for a restaurant: its values, errors and outcome. */
export function useRestaurantRequest() {
  const { t } = useTranslation('addRestaurant');
  const { name, username, email = '' } = useAppSelector(selectViewer);
  const navigation = useAppNavigation();
  const [wanted, setWanted, endSave] = useUnsaved('restaurant request', emptyRequest);
  const [errors, setErrors] = useState<Problems>({});
  const [outcome, setOutcome] = useState<'done' | 'failed'>();
  const sender = { name: name || username || '', email };

  const findProblems = (): Problems => {
    const isEmpty = (field: keyof WantedRestaurant) => wanted[field].trim() === '';
    return {
      ...(!sender.name && { name: t('errors.noName') }),
      ...(!isEmailValid(email) && { email: t(email ? 'errors.invalidEmail' : 'errors.noEmail') }),
      ...(isEmpty('restName') && { restName: t('errors.noRestaurantName') }),
      ...(isEmpty('restAddress') && { restAddress: t('errors.noAddress') }),
      ...(isEmpty('restCity') && { restCity: t('errors.noCity') }),
      ...(isEmpty('restCountry') && { restCountry: t('errors.noCountry') }),
    };
  };

  const finish = (isSent: boolean) => {
    endSave(isSent);
    setOutcome(isSent ? 'done' : 'failed');
    if (!isSent && !navigation.isFocused()) showFailure(t('submitError'));
  };
  const [submit, isSending] = useOnePress(() => {
    dialogs.dismissKeyboard();
    const problems = findProblems();
    setErrors(problems);
    if (Object.keys(problems).length > 0) return undefined;
    setOutcome(undefined);
    return requestRestaurant(wanted, sender).then(
      () => finish(true),
      () => finish(false),
    );
  });
  const fill = (field: keyof WantedRestaurant, text: string) => {
    setWanted({ ...wanted, [field]: text });
    if (field !== 'remarks') setErrors({});
  };
  const isComplete = Object.keys(findProblems()).length === 0;
  return { wanted, errors, fill, isComplete, submit, isSending, outcome };
}
