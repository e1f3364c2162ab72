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

/** The form of a draft. It reads the draft once, at the beginning, and then writes every change to it at once. */
export function useListingForm(draft: SalesPostDraft, currency: string): UseFormReturn<SalesPostFormValues> {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { _id, draftId, isDonation = false } = draft;

  const [{ defaultValues, original }] = useState(() => {
    const rateFrom = (from: string) => selectKnownRate(getState(), from, currency);
    const isPartner = Boolean(selectViewer(getState()).partner);
    const values = formValuesOf(draft, { t, isPartner, currency, rateFrom });
    // A draft that was edited before is still compared with what its form began with then.
    const earlierOriginal = hasChanges(draft) ? draft.original : undefined;
    return { defaultValues: values, original: earlierOriginal ?? contentOf(values) };
  });
  const form = useForm<SalesPostFormValues>({
    defaultValues,
    mode: 'all',
    shouldFocusError: false,
    resolver: salesPostFormSchema(isDonation, _id ? original.sales.price : undefined),
  });
  useDeliveryTitleTranslation(draft, form);

  const writeToDraft = useEffectEvent((values: SalesPostFormValues) => {
    const content = contentOf(values);
    // `annotatedText` has the mentions of an older listing, and fits only its unchanged text.
    const annotatedText = content.text === draft.text ? draft.annotatedText : undefined;
    dispatch(services.listing.write(draftId, { ...content, annotatedText }));
  });
  const open = useEffectEvent(() => {
    dispatch(services.listing.write(draftId, { ...contentOf(defaultValues), original, ...noTag }));
  });
  useEffect(() => open(), []);
  const { subscribe } = form;
  useEffect(
    () => subscribe({ formState: { values: true }, callback: ({ values }) => writeToDraft(values) }),
    [subscribe],
  );
  return form;
}
