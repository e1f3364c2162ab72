import type { Translate } from '@/i18n/i18n';
import { noMoney, priceOf } from '@/state/exchangeRate/money';
import type { DeliveryOption } from '@/state/records/marketplace';

/** The four ways in which a listing can reach its buyer. None of them is ticked yet. */
export function initOptions(t: Translate, currency: string): DeliveryOption[] {
  const unoffered = {
    price: priceOf(noMoney(currency)),
    checked: false,
    freeDeliveryQuantity: null,
    hasFreeDelivery: false,
  };
  return [
    { ...unoffered, order: 0, title: t('salesPost.delivery.pickup'), location: '', editable: ['location', 'country'] },
    { ...unoffered, order: 1, title: t('salesPost.delivery.local'), editable: ['price'] },
    { ...unoffered, order: 2, title: t('salesPost.delivery.international'), editable: ['price', 'country'] },
    { ...unoffered, order: 3, title: t('salesPost.delivery.custom'), editable: ['title', 'price', 'country'] },
  ];
}

/**
 * Whether delivery is free, for everybody or for those who buy several. Pickup does not count as delivery: it has no
 * price that could be edited.
 */
const hasFreeDelivery = ({ price, editable = [], freeDeliveryQuantity }: DeliveryOption): boolean =>
  Number(freeDeliveryQuantity) > 1 || (editable.includes('price') && Number(price.amount) === 0);

/** All four options in their order. Those that are not ticked are reset to the defaults. */
export const withDefaults = (options: readonly DeliveryOption[], t: Translate, currency: string): DeliveryOption[] =>
  initOptions(t, currency).map((empty) => {
    const offered = options.find(({ order, checked }) => checked && order === empty.order);
    if (!offered) return empty;
    const option = { ...empty, ...offered };
    return { ...option, hasFreeDelivery: hasFreeDelivery(option) };
  });
