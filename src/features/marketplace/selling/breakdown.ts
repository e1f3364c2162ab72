import { toSnapshot } from 'dinero.js';

import { type Money, multiplyMoney } from '@/state/exchangeRate/money';

const unitsOf = (money: Money): number => toSnapshot(money).amount;

export const percentOf = (price: Money, percentage: number): Money => multiplyMoney(price, percentage / 100);

/** The part of the price that the fee leaves, from 0 to 1. */
export function getMaxImpactPercentage(price: Money, fee: Money): number {
  const whole = unitsOf(price);
  return whole > 0 ? Math.max(0, (whole - unitsOf(fee)) / whole) : 0;
}
