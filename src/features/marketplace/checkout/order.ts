import { add, toSnapshot } from 'dinero.js';

import { type Money, multiplyMoney, noMoney, moneyIn, priceOf } from '@/state/exchangeRate/money';
import { selectCurrency, selectKnownRate } from '@/state/exchangeRate/selectors';
import type { DeliveryOption, Price } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';
import type { RootState } from '@/state/types';

import { offeredOptions } from './delivery';

/** What the buyer has chosen. The seller may have changed the listing since, and no longer offer it. */
export interface Choice {
  quantity: number;
  /** The `order` of the delivery option, which serves as its id. Without it, the first option is chosen. */
  optionId?: number;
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

const currencyOf = (money: Money): string => toSnapshot(money).currency.code;

function addUp(items: Money, delivery: Money): Money[] {
  if (currencyOf(items) === currencyOf(delivery)) return [add(items, delivery)];
  return toSnapshot(delivery).amount === 0 ? [items] : [items, delivery];
}

/** Applies a choice to the listing as it is now. The amounts are for display: the server calculates its own. */
export function orderOf(
  state: Pick<RootState, 'exchangeRate' | 'currencyCode'>,
  sales: SalesDetails,
  choice: Choice,
): Order {
  const to = selectCurrency(state);
  const inBuyersCurrency = (price?: Price) => moneyIn(to, price, price && selectKnownRate(state, price.currency, to));

  const quantity = sales.hasMultipleQuantity ? choice.quantity : 1;
  const options = offeredOptions(sales);
  const option = options.find(({ order }) => order === choice.optionId) ?? options[0];
  const unitPrice = inBuyersCurrency(sales.price);
  const fee = deliveryFeeOf(option, quantity);
  const itemsPrice = multiplyMoney(unitPrice, quantity);
  const deliveryPrice = fee ? inBuyersCurrency(fee) : noMoney(currencyOf(unitPrice));
  const total = addUp(itemsPrice, deliveryPrice);
  return { quantity, options, option, currency: currencyOf(unitPrice), itemsPrice, deliveryPrice, total };
}

/** What the buyer agrees to: compare it to see whether an order has changed. The currency of a zero does not matter. */
export const termsOf = ({ quantity, option, total }: Order) => [
  quantity,
  option?.order,
  option?.title,
  option?.location,
  total.map(priceOf).filter(({ amount }) => amount !== '0'),
];
