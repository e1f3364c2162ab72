import { setItem, STORAGE_KEYS } from '@/app/storage';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { UPDATE_CURRENCY } from '@/state/app/actionTypes';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

import { ChoiceScreen } from './ChoiceScreen';

const currencies = [
  'USD',
  'EUR',
  'SGD',
  'GBP',
  'AUD',
  'BRL',
  'CAD',
  'CHF',
  'HKD',
  'IDR',
  'INR',
  'JPY',
  'MXN',
  'MYR',
  'ZAR',
].map((code) => ({ value: code, label: code }));

/** The screen on which people choose the currency of all prices. */
export function ChangeCurrency({ navigation }: Pick<ScreenProps<'ChangeCurrency'>, 'navigation'>) {
  const { t } = useTranslation('changeCurrency');
  const dispatch = useAppDispatch();
  const current = useAppSelector(selectCurrency);

  const update = async (currencyCode: string) => {
    dispatch({ type: UPDATE_CURRENCY, currencyCode });
    await setItem(STORAGE_KEYS.currencyCode, currencyCode);
    leaveScreen(navigation);
  };

  return (
    <ChoiceScreen
      choices={currencies}
      current={current}
      onBack={() => leaveScreen(navigation)}
      onUpdate={(code) => void update(code)}
      title={t('changeCurrency')}
      updateText={t('update')}
    />
  );
}
