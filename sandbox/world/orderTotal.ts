import type { DeliveryOption, Price } from '@/state/records/marketplace';

import { Refusal } from '../frame/Refusal';
import { perDollar } from './rates';

/** Currencies without decimals. */
const wholeOnly = new Set(['JPY', 'KRW']);
const decimalsOf = (currency: string): number => (wholeOnly.has(currency) ? 0 : 2);

/** A number as an exact fraction of two integers. */
function fractionOf(value: number | string): [above: bigint, below: bigint] {
  const [digits = '', exponent = '0'] = Number(value).toExponential().split('e');
  const power = Number(exponent) - (digits.split('.')[1]?.length ?? 0);
  const above = BigInt(digits.replace('.', ''));
  const ten = (zeros: number) => BigInt('1'.padEnd(zeros + 1, '0'));
  return power < 0 ? [above, ten(-power)] : [above * ten(power), ten(0)];
}

/** A price in another currency, in its smallest unit. Halves are rounded to the even number. */
function unitsIn(to: string, { amount, currency }: Price): bigint {
  const [fromRate, toRate] = [perDollar[currency], perDollar[to]];
  if (!fromRate || !toRate) throw new Refusal(400, `No rate is known from ${currency} to ${to}`);
  const [price, priceBelow] = fractionOf(amount);
  const [rate, rateBelow] = fractionOf(toRate / fromRate);
  const above = price * rate * BigInt(10 ** decimalsOf(to));
  const below = priceBelow * rateBelow;
  const whole = above / below;
  const rest = (above % below) * 2n;
  return whole + (rest > below || (rest === below && whole % 2n === 1n) ? 1n : 0n);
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
