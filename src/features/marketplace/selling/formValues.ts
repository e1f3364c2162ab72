import type { Translate } from '@/i18n/i18n';
import { convertPrice, moneyOf, noMoney, priceOf } from '@/state/exchangeRate/money';
import type { Price } from '@/state/records/marketplace';
import { hasChanges, type ListingContent, type SalesPostDraft } from '@/state/reviews/salesPost';

import type { SalesPostFormValues } from '../form/listingRules';
import { CHARITY_CATEGORY, listingCategories } from './categories';
import { withDefaults } from './deliveryDefaults';

/** The default share for Impact, the donation programme. Partners give nothing, since they are charities themselves. */
const defaultImpact = (isPartner: boolean): number => (isPartner ? 0 : 0.1);

/** Writes the amount in the usual form, so that equal prices have equal texts. */
const normalized = (price: Price): Price => priceOf(moneyOf(price));

interface FormContext {
  t: Translate;
  isPartner: boolean;
  /** The viewer's currency. */
  currency: string;
  /** The exchange rate from another currency, if it is known. */
  rateFrom: (currency: string) => number | undefined;
}

/** Converts the price into the viewer's currency, unless the draft was edited or the rate is unknown. */
function initialPrice(draft: SalesPostDraft, { currency, rateFrom }: FormContext): Price {
  const { price } = draft.sales;
  // The price of an empty draft is no `Price` yet, and has no `amount`.
  if (!price || !('amount' in price) || price.amount === '0') return priceOf(noMoney(currency));
  const rate = hasChanges(draft) ? undefined : rateFrom(price.currency);
  return rate === undefined ? normalized(price) : priceOf(convertPrice(price, currency, rate));
}

/** The values with which the form of a draft begins. */
export function formValuesOf(draft: SalesPostDraft, context: FormContext): SalesPostFormValues {
  const { isDonation, original, _id, text, sustainabilityLabels = [], sales } = draft;
  const { t, isPartner } = context;
  const price = initialPrice(draft, context);
  const isNew = !_id && !original;
  const { title = '', impact, categories = [], delivery = [], hasMultipleQuantity = false } = sales;
  // A new draft comes with the share of ordinary sellers, which would be wrong for a partner.
  const givenShare = isNew ? undefined : impact?.percentage;
  return {
    title,
    description: text,
    sustainabilityLabels,
    categories: isDonation ? [CHARITY_CATEGORY] : listingCategories.filter((category) => categories.includes(category)),
    price,
    impact: { percentage: String(givenShare ?? defaultImpact(isPartner)) },
    deliveryOptions: withDefaults(delivery, t, price.currency).map((option) => ({
      ...option,
      price: normalized(option.price),
    })),
    hasMultipleQuantity,
  };
}

/**
 * The form's values as the draft holds them. Lists are copied, since the form changes its own in place. `sales.status`
 * is left out, since the form cannot change whether the listing is sold.
 */
export const contentOf = (values: SalesPostFormValues): ListingContent => ({
  text: values.description,
  sustainabilityLabels: [...values.sustainabilityLabels],
  sales: {
    title: values.title,
    price: values.price,
    impact: { percentage: Number(values.impact.percentage) },
    categories: [...values.categories],
    delivery: values.deliveryOptions.map((option) => ({ ...option })),
    hasMultipleQuantity: values.hasMultipleQuantity,
  },
});
