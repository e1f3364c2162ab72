import { useEffect, useEffectEvent, useState } from 'react';
import { useForm, type UseFormReturn } from 'react-hook-form';

import { useTranslation } from '@/i18n/i18n';
import { services } from '@/services/services';
import { selectKnownRate } from '@/state/exchangeRate/selectors';
import { useAppDispatch, useAppStore } from '@/state/hooks';
import { hasChanges, type SalesPostDraft } from '@/state/reviews/salesPost';
import { selectViewer } from '@/state/users/selectors';

import { salesPostFormSchema, type SalesPostFormValues } from '../form/listingRules';
import { contentOf, formValuesOf } from './formValues';

/** The form of a draft, which has at once what is written. What the draft held is read only once. */
export function useListingForm(draft: SalesPostDraft, currency: string): UseFormReturn<SalesPostFormValues> {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { draftId, isDonation = false, original } = draft;

  const [defaultValues] = useState(() => {
    const rateFrom = (from: string) => selectKnownRate(getState(), from, currency);
    return formValuesOf(draft, { t, isPartner: Boolean(selectViewer(getState()).partner), currency, rateFrom });
  });
  const form = useForm<SalesPostFormValues>({
    defaultValues,
    mode: 'all',
    shouldFocusError: false,
    resolver: salesPostFormSchema(isDonation),
  });

  const keep = useEffectEvent((values: SalesPostFormValues) => {
    dispatch(services.listing.write(draftId, contentOf(values)));
  });
  const open = useEffectEvent(() => {
    const content = contentOf(defaultValues);
    dispatch(
      services.listing.write(draftId, { ...content, original: original && hasChanges(draft) ? original : content }),
    );
  });
  useEffect(() => open(), []);
  const { subscribe } = form;
  useEffect(() => subscribe({ formState: { values: true }, callback: ({ values }) => keep(values) }), [subscribe]);
  return form;
}
