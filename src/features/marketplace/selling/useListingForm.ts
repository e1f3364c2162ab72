import { useEffect, useEffectEvent, useState } from 'react';
import { useForm, type UseFormReturn } from 'react-hook-form';

import { useTranslation } from '@/i18n/i18n';
import { services } from '@/services/services';
import { selectKnownRate } from '@/state/exchangeRate/selectors';
import { useAppDispatch, useAppStore } from '@/state/hooks';
import { hasChanges, type SalesPostDraft } from '@/state/reviews/salesPost';
import { noTag } from '@/state/typedTag';
import { selectViewer } from '@/state/users/selectors';

import { salesPostFormSchema, type SalesPostFormValues } from '../form/listingRules';
import { contentOf, formValuesOf } from './formValues';
import { useDeliveryTitleTranslation } from './useDeliveryTitleTranslation';

/** The form for a listing's draft. It starts with the content of the draft, and then writes each change back to it. */
export function useListingForm(draft: SalesPostDraft, currency: string): UseFormReturn<SalesPostFormValues> {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { _id, draftId, isDonation = false } = draft;

  // Set when the form opens, and not updated when the draft changes.
  const [defaultValues] = useState(() => {
    const rateFrom = (from: string) => selectKnownRate(getState(), from, currency);
    const isPartner = Boolean(selectViewer(getState()).partner);
    return formValuesOf(draft, { t, isPartner, currency, rateFrom });
  });
  // `hasChanges` compares the draft with this. An unfinished draft keeps the `original` of the form in which it was begun,
  // so that it still counts as changed.
  const [original] = useState(() => (hasChanges(draft) && draft.original) || contentOf(defaultValues));

  const form = useForm<SalesPostFormValues>({
    defaultValues,
    mode: 'all',
    shouldFocusError: false,
    resolver: salesPostFormSchema(isDonation, _id ? original.sales.price : undefined),
  });
  useDeliveryTitleTranslation(draft, form);

  const writeToDraft = useEffectEvent((values: SalesPostFormValues) => {
    const content = contentOf(values);
    // Only older listings have an annotated text, which marks their mentions. It does not fit a changed text.
    const annotatedText = content.text === draft.text ? draft.annotatedText : undefined;
    dispatch(services.listing.write(draftId, { ...content, annotatedText }));
  });
  // The draft gets what only the form has so far, such as missing delivery options and the converted price.
  const initDraft = useEffectEvent(() => {
    dispatch(services.listing.write(draftId, { ...contentOf(defaultValues), original, ...noTag }));
  });
  useEffect(() => initDraft(), []);

  const { subscribe } = form;
  useEffect(
    () => subscribe({ formState: { values: true }, callback: ({ values }) => writeToDraft(values) }),
    [subscribe],
  );
  return form;
}
