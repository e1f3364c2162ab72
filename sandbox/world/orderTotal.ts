import type { DeliveryOption, Price } from '@/state/records/marketplace';

import { Refusal } from '../frame/Refusal';
import { perDollar } from './rates';

/** Currencies without decimals. */
const wholeOnly = new Set(['JPY', 'KRW']);
const decimalsOf = (currency: string): number => (wholeOnly.has(currency) ? 0 : 2);

/** A number as an exact fraction of two integers. */
function fractionOf(value: number | string): [numerator: bigint, denominator: bigint] {
  const [digits = '', exponent = '0'] = Number(value).toExponential().split('e');
  const power = Number(exponent) - (digits.split('.')[1]?.length ?? 0);
  const numerator = BigInt(digits.replace('.', ''));
  const powerOfTen = (zeros: number) => BigInt('1'.padEnd(zeros + 1, '0'));
  return power < 0 ? [numerator, powerOfTen(-power)] : [numerator * powerOfTen(power), powerOfTen(0)];
}

/** Converts a price into the smallest unit of another currency. Halves are rounded to the even number. */
function unitsIn(to: string, { amount, currency }: Price): bigint {
  const [fromRate, toRate] = [perDollar[currency], perDollar[to]];
  if (!fromRate || !toRate) throw new Refusal(400, `No rate is known from ${currency} to ${to}`);
  const [price, priceDenominator] = fractionOf(amount);
  const [rate, rateDenominator] = fractionOf(toRate / fromRate);
  const numerator = price * rate * BigInt(10 ** decimalsOf(to));
  const denominator = priceDenominator * rateDenominator;
  const whole = numerator / denominator;
  const twiceRest = (numerator % denominator) * 2n;
  return whole + (twiceRest > denominator || (twiceRest === denominator && whole % 2n === 1n) ? 1n : 0n);
}

interface Bought {
  price: Price;
  quantity: number;
  option?: DeliveryOption;
  /** What is given on top, in the currency in which the buyer pays. */
  tip: Price;
}

/** What the buyer pays: the rounded price of one piece times the quantity, plus delivery and tip. */
export function orderTotal({ price, quantity, option, tip }: Bought): Price {
  const { currency } = tip;
  const isFree = option?.freeDeliveryQuantity != null && quantity >= option.freeDeliveryQuantity;
  const delivery = option && !isFree ? unitsIn(currency, option.price) : 0n;
  const units = unitsIn(currency, price) * BigInt(quantity) + delivery + unitsIn(currency, tip);
  return { amount: (Number(units) / 10 ** decimalsOf(currency)).toFixed(decimalsOf(currency)), currency };
}
