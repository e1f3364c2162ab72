import type { Translate } from '@/i18n/i18n';
import { convertPrice, moneyFromString, noMoney, priceOf } from '@/state/exchangeRate/money';
import type { Price } from '@/state/records/marketplace';
import type { ListingContent, SalesPostDraft } from '@/state/reviews/salesPost';

import type { SalesPostFormValues } from '../form/listingRules';
import { salesDetailsOf } from '../form/salesDetailsOf';
import { CAMPAIGN_CATEGORY, listingCategories } from './categories';
import { withDefaults } from './deliveryDefaults';

/** A tenth does good, unless the seller does nothing else. */
const impactOfNew = (isPartner: boolean): number => (isPartner ? 0 : 0.1);

const exact = (price: Price): Price => priceOf(moneyFromString(price));

interface Surroundings {
  t: Translate;
  isPartner: boolean;
  /** In which the viewer sees prices. */
  currency: string;
  /** What a price in another one is multiplied by, as far as it is known. */
  rateFrom: (currency: string) => number | undefined;
}

/** As long as no rate is known, a price stays what it is. */
function priceIn({ sales: { price } }: ListingContent, { currency, rateFrom }: Surroundings): Price {
  if (!price || !('amount' in price) || price.amount === '0') return priceOf(noMoney(currency));
  const rate = rateFrom(price.currency);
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
    categories: isDonation ? [CAMPAIGN_CATEGORY] : listingCategories.filter((category) => categories.includes(category)),
    price,
    impact: { percentage: String((isNew ? undefined : impact?.percentage) ?? impactOfNew(isPartner)) },
    deliveryOptions: withDefaults(delivery, t, price.currency).map((option) => ({ ...option, price: exact(option.price) })),
    hasMultipleQuantity,
  };
}

/** What the draft keeps of the form. */
export const contentOf = (values: SalesPostFormValues, { sales }: Pick<SalesPostDraft, 'sales'>): ListingContent => ({
  text: values.description,
  sustainabilityLabels: [...values.sustainabilityLabels],
  // The form changes its own records as it goes on.
  sales: salesDetailsOf({ ...values, deliveryOptions: values.deliveryOptions.map((option) => ({ ...option })) }, {}, sales.status),
});

/** Whether something would be lost. Photos of a new listing are chosen again in no time. */
export function hasChanges({ _id, text, sustainabilityLabels, sales, original, images, originalImages = [] }: SalesPostDraft): boolean {
  const written: ListingContent = { text, sustainabilityLabels, sales };
  if (original && JSON.stringify(written) !== JSON.stringify(original)) return true;
  return _id !== undefined && JSON.stringify(images) !== JSON.stringify(originalImages);
}

/** A hashtag or a member is being typed, and looked for. */
export const hasTag = ({ tagType, tagText }: SalesPostDraft): boolean => tagType !== '' && tagText !== '';
