import type { Translate } from '@/i18n/i18n';
import { noMoney, priceOf } from '@/state/exchangeRate/money';
import type { DeliveryOption } from '@/state/records/marketplace';

/** The four ways in which a listing can reach its buyer, none of them offered yet. */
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

/** Free for everybody, or for whoever buys enough. Nothing is delivered to those who come themselves. */
const hasFreeDelivery = ({ price, editable = [], freeDeliveryQuantity }: DeliveryOption): boolean =>
  Number(freeDeliveryQuantity) > 1 || (editable.includes('price') && Number(price.amount) === 0);

/** All four in their order. Of what is not offered nothing counts that was once written there. */
export const withDefaults = (options: readonly DeliveryOption[], t: Translate, currency: string): DeliveryOption[] =>
  initOptions(t, currency).map((empty) => {
    const offered = options.find(({ order, checked }) => checked && order === empty.order);
    if (!offered) return empty;
    const option = { ...empty, ...offered };
    return { ...option, hasFreeDelivery: hasFreeDelivery(option) };
  });
