import { add, toSnapshot } from 'dinero.js';

import { type Money, multiplyMoney, noMoney, priceIn, priceOf } from '@/state/exchangeRate/money';
import { selectCurrency, selectKnownRate } from '@/state/exchangeRate/selectors';
import type { DeliveryOption, Price } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';
import type { RootState } from '@/state/types';

import { offeredOptions } from './delivery';

/** What the buyer has chosen. The seller may not offer it any more. */
export interface Choice {
  quantity: number;
  /** The `order` of the delivery option, which identifies it; by default that of the first option. */
  optionOrder?: number;
}

export interface Order {
  quantity: number;
  options: readonly DeliveryOption[];
  option?: DeliveryOption;
  /** The buyer pays in this currency. */
  currency: string;
  /** The price of all pieces. */
  itemsPrice: Money;
  deliveryPrice: Money;
  /** One sum for each currency: without a rate, amounts of two currencies cannot be added up. */
  total: Money[];
}

/** Undefined if the delivery is free. */
function deliveryFeeOf(option: DeliveryOption | undefined, quantity: number): Price | undefined {
  const { price, freeDeliveryQuantity } = option ?? {};
  return freeDeliveryQuantity != null && quantity >= freeDeliveryQuantity ? undefined : price;
}

const codeOf = (money: Money): string => toSnapshot(money).currency.code;

function addUp(items: Money, delivery: Money): Money[] {
  if (codeOf(items) === codeOf(delivery)) return [add(items, delivery)];
  return toSnapshot(delivery).amount === 0 ? [items] : [items, delivery];
}

/** Applies a choice to the listing as it is now. The amounts are for display: the server calculates its own. */
export function orderOf(
  state: Pick<RootState, 'exchangeRate' | 'currencyCode'>,
  sales: SalesDetails,
  choice: Choice,
): Order {
  const to = selectCurrency(state);
  const inBuyersCurrency = (price?: Price) => priceIn(to, price, price && selectKnownRate(state, price.currency, to));

  const quantity = sales.hasMultipleQuantity ? choice.quantity : 1;
  const options = offeredOptions(sales);
  const option = options.find(({ order }) => order === choice.optionOrder) ?? options[0];
  const unitPrice = inBuyersCurrency(sales.price);
  const fee = deliveryFeeOf(option, quantity);
  const itemsPrice = multiplyMoney(unitPrice, quantity);
  const deliveryPrice = fee ? inBuyersCurrency(fee) : noMoney(codeOf(unitPrice));
  const total = addUp(itemsPrice, deliveryPrice);
  return { quantity, options, option, currency: codeOf(unitPrice), itemsPrice, deliveryPrice, total };
}

/** What the buyer agrees to, for comparison. Zero amounts are left out, since their currency does not matter. */
export const termsOf = ({ quantity, option, total }: Order) => [
  quantity,
  option?.order,
  option?.title,
  option?.location,
  total.map(priceOf).filter(({ amount }) => amount !== '0'),
];
