import { add, toSnapshot } from 'dinero.js';

import { multiplyMoney, type Money } from '@/state/exchangeRate/money';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { useAppSelector } from '@/state/hooks';
import type { DeliveryOption, Price } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';

import { useCurrencyConversion } from '../form/useCurrencyConversion';

interface OrderSums {
  /** In which the buyer pays. */
  currency: string;
  items: Money;
  delivery: Money;
  /** One sum for each currency: without a rate, amounts of two currencies cannot be added up. */
  total: Money[];
}

const free: Price = { amount: '0', currency: '' };

function feeOf(option: DeliveryOption | undefined, quantity: number): Price {
  const { price = free, freeDeliveryQuantity } = option ?? {};
  return freeDeliveryQuantity != null && quantity >= freeDeliveryQuantity ? free : price;
}

function addUp(items: Money, delivery: Money): Money[] {
  const [first, second] = [items, delivery].map(toSnapshot);
  if (first?.currency.code === second?.currency.code) return [add(items, delivery)];
  return second?.amount === 0 ? [items] : [items, delivery];
}

/** What an order costs, for the buyer's eyes: the server works it out by itself. */
export function useOrderSums(sales: SalesDetails, option: DeliveryOption | undefined, quantity: number): OrderSums {
  const to = useAppSelector(selectCurrency);
  const piece = useCurrencyConversion({ from: sales.price, to });
  const fee = feeOf(option, quantity);
  const delivery = useCurrencyConversion({ from: fee === free ? { ...free, currency: piece.currency } : fee, to });
  const items = multiplyMoney(piece.convertedPrice, quantity);
  return {
    currency: piece.currency,
    items,
    delivery: delivery.convertedPrice,
    total: addUp(items, delivery.convertedPrice),
  };
}
