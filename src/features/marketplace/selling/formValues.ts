import type { Translate } from '@/i18n/i18n';
import { convertPrice, moneyOf, noMoney, priceOf } from '@/state/exchangeRate/money';
import type { Price } from '@/state/records/marketplace';
import { hasChanges, type ListingContent, type SalesPostDraft } from '@/state/reviews/salesPost';

import type { SalesPostFormValues } from '../form/listingRules';
import { CAMPAIGN_CATEGORY, listingCategories } from './categories';
import { withDefaults } from './deliveryDefaults';

/** A tenth does good, unless the seller does nothing else. */
const impactOfNew = (isPartner: boolean): number => (isPartner ? 0 : 0.1);

const exact = (price: Price): Price => priceOf(moneyOf(price));

interface Surroundings {
  t: Translate;
  isPartner: boolean;
  /** In which the viewer sees prices. */
  currency: string;
  /** What a price in another one is multiplied by, as far as it is known. */
  rateFrom: (currency: string) => number | undefined;
}

/** What somebody has written, or no rate is known for, stays what it is. */
function priceIn(draft: SalesPostDraft, { currency, rateFrom }: Surroundings): Price {
  const { price } = draft.sales;
  if (!price || !('amount' in price) || price.amount === '0') return priceOf(noMoney(currency));
  const rate = hasChanges(draft) ? undefined : rateFrom(price.currency);
  return rate === undefined ? exact(price) : priceOf(convertPrice(price, currency, rate));
}

/** What the form shows of a draft when it opens. */
export function formValuesOf(draft: SalesPostDraft, surroundings: Surroundings): SalesPostFormValues {
  const { isDonation, original, _id, text, sustainabilityLabels = [], sales } = draft;
  const { t, isPartner } = surroundings;
  const price = priceIn(draft, surroundings);
  const isNew = !_id && !original;
  const { title = '', impact, categories = [], delivery = [], hasMultipleQuantity = false } = sales;
  return {
    title,
    description: text,
    sustainabilityLabels,
    categories: isDonation
      ? [CAMPAIGN_CATEGORY]
      : listingCategories.filter((category) => categories.includes(category)),
    price,
    impact: { percentage: String((isNew ? undefined : impact?.percentage) ?? impactOfNew(isPartner)) },
    deliveryOptions: withDefaults(delivery, t, price.currency).map((option) => ({
      ...option,
      price: exact(option.price),
    })),
    hasMultipleQuantity,
  };
}

/** What the draft keeps of the form, which changes its own records as it goes on. Whether it is sold is not asked there. */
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
