import { toSnapshot } from 'dinero.js';
import type { Resolver } from 'react-hook-form';

import { isSame } from '@/app/utils/changedFields';
import { i18n } from '@/i18n/i18n';
import { dollarText } from '@/state/exchangeRate/amountText';
import { moneyOf } from '@/state/exchangeRate/money';
import type { DeliveryOption, Price } from '@/state/records/marketplace';

import { resolverOf, type Problems } from './resolverOf';

export interface SalesPostFormValues {
  title: string;
  description: string;
  sustainabilityLabels: string[];
  categories: string[];
  price: Price;
  /** The share of the price that goes to Impact, the donation programme: from 0 to 1, as text. */
  impact: { percentage: string };
  deliveryOptions: DeliveryOption[];
  hasMultipleQuantity: boolean;
}

const TITLE_MAX_LENGTH = 60;

/** In the smallest unit of the currency, such as cents. */
const MIN_PRICE = 100;
/** In the smallest unit as well: a million cents are 10,000 dollars. */
const TOO_HIGH_PRICE = 1_000_000;

const unitsOf = (price: Price): number => toSnapshot(moneyOf(price)).amount;

/** The amount is empty when the typed text is no number. */
export const amountProblem = ({ amount }: Price): string | false =>
  !amount && i18n.t('salesPost.formErrors.noAmount', { example: dollarText(12.5, i18n.language) });

/** The error of an amount that may be zero, such as a delivery fee. */
const feeProblem = (price: Price): string | false =>
  amountProblem(price) || (unitsOf(price) >= TOO_HIGH_PRICE && i18n.t('salesPost.formErrors.priceMoreThanOneMillion'));

/** The errors of one delivery option. An option that is not ticked has none. */
function deliveryOptionProblems({ checked, title, price }: DeliveryOption) {
  const { t } = i18n;
  return {
    title: checked && !title.trim() && t('salesPost.formErrors.customDeliveryTitle'),
    price: checked && feeProblem(price),
  };
}

const titleProblem = (title = ''): string | false =>
  (!title.trim() && i18n.t('salesPost.formErrors.titleRequired')) ||
  (title.length > TITLE_MAX_LENGTH && i18n.t('salesPost.formErrors.titleMaxLength', { length: TITLE_MAX_LENGTH }));

function priceProblem(price: Price, isDonation: boolean): string | false {
  const units = unitsOf(price);
  const isTooLow = units < MIN_PRICE && !(isDonation && units === 0);
  return feeProblem(price) || (isTooLow && i18n.t('salesPost.formErrors.price1OrMore'));
}

/**
 * Validates the listing form. Fundraisers have no price. The price with which an edited listing opens, `savedPrice`, is
 * always accepted: it may be outside the limits only because it was converted into the viewer's currency.
 */
export const salesPostFormSchema = (isDonation = false, savedPrice?: unknown): Resolver<SalesPostFormValues> =>
  resolverOf(({ title, categories, price, deliveryOptions }) => {
    const problems: Problems<SalesPostFormValues> = {
      title: titleProblem(title),
      categories: categories.length === 0 && i18n.t('salesPost.formErrors.categoryMin'),
      price: !isSame(price, savedPrice) && priceProblem(price, isDonation),
    };
    for (const [index, option] of deliveryOptions.entries()) {
      const { title: titleOfOption, price: fee } = deliveryOptionProblems(option);
      problems[`deliveryOptions.${index}.title`] = titleOfOption;
      problems[`deliveryOptions.${index}.price`] = fee;
    }
    return problems;
  });

interface Readiness {
  isValid: boolean;
  /** The payment service can pay the seller. */
  isOnboardedOnStripe?: boolean;
  images: readonly unknown[];
}

export const canSubmitSalesPost = ({ isValid, isOnboardedOnStripe = false, images }: Readiness): boolean =>
  isValid && isOnboardedOnStripe && images.length > 0;
