import countryToCurrency from 'country-to-currency';
import { dinero, type Dinero, halfEven, toDecimal, toSnapshot, transformScale } from 'dinero.js';
import * as currencies from 'dinero.js/currencies';

import type { Price } from '../records/marketplace';
import { getEntry } from '../getEntry';
import { getAmountRemovingDecimalPoint, numberText, readAmount } from './amountText';

/** An exact amount of a currency. */
export type Money = Dinero<number>;

const knownCurrencies: Readonly<Record<string, { base: number; exponent: number }>> = currencies;

/** Two currencies are divided into fifths, but people write them with two decimals, too. */
function findCurrency(code: string) {
  const currency = getEntry(knownCurrencies, code);
  return { code, base: 10, exponent: currency?.base === 10 ? currency.exponent : 2 };
}

export const noMoney = (currency: string): Money => dinero({ amount: 0, currency: findCurrency(currency) });

/**
 * The exact value of a price, rounded to the smallest unit of its currency. A typed price also needs the app's
 * language. Throws if the text is no amount.
 */
export function moneyFromString({ amount, currency: code }: Price, locale = 'en'): Money {
  const plain = readAmount(amount, locale);
  const currency = findCurrency(code);
  const scale = plain.split('.')[1]?.length ?? 0;
  const money = dinero({ amount: parseInt(getAmountRemovingDecimalPoint(plain), 10), currency, scale });
  return transformScale(money, currency.exponent, halfEven);
}

/** As `moneyFromString`, but zero for a price without an amount, which somebody may still be typing. */
export const moneyOf = (price: Price): Money => (price.amount ? moneyFromString(price) : noMoney(price.currency));

/** Divides and rounds; a half is rounded to the even neighbour. */
function divide(amount: bigint, divisor: bigint): bigint {
  const whole = amount / divisor;
  const twice = (amount % divisor) * BigInt(2);
  const isOdd = whole % BigInt(2) !== BigInt(0);
  return twice > divisor || (twice === divisor && isOdd) ? whole + BigInt(1) : whole;
}

const tenTo = (exponent: number): bigint => BigInt(`1${'0'.repeat(exponent)}`);

/** Multiplies by an exchange rate or a share with all its digits, and rounds to the smallest unit of the currency. */
export function multiplyMoney(money: Money, factor: number): Money {
  const { amount, scale, currency } = toSnapshot(money);
  const [digits = '', exponent] = factor.toExponential().split('e');
  const product = BigInt(amount) * BigInt(digits.replace('.', ''));
  const factorDecimals = (digits.split('.')[1]?.length ?? 0) - Number(exponent);
  const extraDecimals = scale + factorDecimals - currency.exponent;
  const rounded = extraDecimals > 0 ? divide(product, tenTo(extraDecimals)) : product * tenTo(-extraDecimals);
  return dinero({ amount: Number(rounded), currency });
}

/** Converts a price to another currency. It is rounded only once, to the smallest unit of that currency. */
export function convertPrice(price: Price, to: string, rate: number): Money {
  const { amount, scale } = toSnapshot(moneyFromString(price));
  return multiplyMoney(dinero({ amount, scale, currency: findCurrency(to) }), rate);
}

/** Converts a price like `convertPrice`, but leaves it in its own currency while the exchange rate is unknown. */
export function moneyIn(to: string, price: Price | undefined, rate: number | undefined): Money {
  if (!price?.amount) return noMoney(to);
  return rate === undefined ? moneyFromString(price) : convertPrice(price, to, rate);
}

/** The opposite of `moneyFromString`: an exact amount as records and requests write it. */
export const priceOf = (money: Money): Price => ({
  amount: String(Number(toDecimal(money))),
  currency: toSnapshot(money).currency.code,
});

/** The amount as a language writes it, without its currency. */
export const moneyToString = (money: Money, locale: string): string => numberText(Number(toDecimal(money)), locale);

/** The currency of a country; US dollars where it is unknown. */
export const getCurrencyCode = (countryCode = 'US'): string => getEntry(countryToCurrency, countryCode) ?? 'USD';
