import { useEffect, useEffectEvent, useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';

import { type Translate, useTranslation } from '@/i18n/i18n';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { DeliveryOption } from '@/state/records/marketplace';
import type { SalesPostDraft } from '@/state/reviews/salesPost';

import type { SalesPostFormValues } from '../form/listingRules';
import { initOptions } from './deliveryDefaults';

/**
 * The names of the delivery options in one language. The currency, which is left empty, only matters for their prices.
 */
const titlesIn = (t: Translate) => initOptions(t, '').map(({ title }) => title);

/**
 * When the language changes while a listing is being written, translates the names of the delivery options, except
 * those that the seller has changed.
 */
export function useDeliveryTitleTranslation(
  { draftId, original }: SalesPostDraft,
  form: UseFormReturn<SalesPostFormValues>,
): void {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  /** The `t` of the language in which the options are named now. */
  const lastT = useRef(t);

  const translateTitles = useEffectEvent(() => {
    const before = titlesIn(lastT.current);
    const now = titlesIn(t);
    lastT.current = t;
    const translatedTitle = ({ order, title }: DeliveryOption) =>
      title === before[order] ? (now[order] ?? title) : title;

    // Without this, the draft would differ from `original`, and so count as changed.
    if (original) {
      const delivery = original.sales.delivery?.map((option) => ({ ...option, title: translatedTitle(option) }));
      const sales = { ...original.sales, delivery };
      dispatch(services.listing.write(draftId, { original: { ...original, sales } }));
    }
    for (const [index, option] of form.getValues('deliveryOptions').entries()) {
      form.setValue(`deliveryOptions.${index}.title`, translatedTitle(option));
    }
  });
  useEffect(() => {
    if (lastT.current !== t) translateTitles();
  }, [t]);
}
