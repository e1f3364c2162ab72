/*
 * Checks the way of an amount from typed text to exact money and back to text, with
 * multiplication, conversion and rounding in between. Later tests use a real store to check what
 * the selectors return when a rate or currency is unknown, and when a tip is in another currency.
 */
import { toSnapshot } from 'dinero.js';

import { UPDATE_CURRENCY } from '../app/actionTypes';
import { makeStore } from '../store';
import { selectTipPrice } from '../tip/selectors';
import { setTip } from '../tip/tipSlice';
import { formatWithDecimal, numberText } from './amountText';
import { updateExchangeRate } from './exchangeRateSlice';
import { convertPrice, moneyFromString, moneyToString, multiplyMoney, priceOf } from './money';
import { selectCurrency, selectExchangeRate, selectKnownRate } from './selectors';

// A tie between two minor units goes to the even one: 12.345 is 1234.5 cents and becomes 1234,
// while 12.355 is 1235.5 and becomes 1236. The number of decimals depends on the currency: yen
// have none, Kuwaiti dinars three.
test.each([
  ['10.5', 'SGD', 'en', 1050],
  ['1,234.5', 'USD', 'en', 123450],
  ['12.345', 'SGD', 'en', 1234],
  ['12.355', 'SGD', 'en', 1236],
  ['1000', 'JPY', 'en', 1000],
  ['1.234', 'KWD', 'en', 1234],
  ['2.50', 'MGA', 'en', 250],
  ['10,5', 'EUR', 'fr', 1050],
  // Whatever mark the keyboard offers:
  ['10.50', 'EUR', 'es', 1050],
  ['10,50', 'USD', 'en', 1050],
  ['1 000,50', 'EUR', 'fr', 100050],
  ['1\u00a0000,50', 'EUR', 'fr', 100050],
  ['1\u202f000', 'EUR', 'fr', 100000],
  ['1.234,56', 'EUR', 'en', 123456],
  // What can be read both ways is read as the language writes it:
  ['12.345', 'EUR', 'es', 1234500],
  ['1,234', 'USD', 'en', 123400],
  ['1,234,567', 'USD', 'en', 123456700],
  ['12,34,567', 'INR', 'en', 123456700],
  ['10.', 'USD', 'en', 1000],
  ['.5', 'USD', 'en', 50],
])('%s %s, typed in "%s", are %i minor units', (amount, currency, locale, units) => {
  // The snapshot gives the amount as a whole number of minor units, which can be compared exactly.
  const money = toSnapshot(moneyFromString({ amount, currency }, locale));
  expect([money.amount, money.currency.code]).toEqual([units, currency]);
});

// The first row has texts without a digit or with foreign characters, the second has marks in
// impossible places. In "1,2.3" the point is taken as the decimal mark, and "1,2" then fails
// because a group before it needs three digits.
test.each([
  ...['', '.', 'ten', '10 €', '-5', '1e3', '5a'],
  ...['12..50', '12,,50', '12.50.', '1,2.3', '1.234,5,', '12 50', '1,23,4'],
])('"%s" is refused as an amount', (amount) => {
  expect(() => moneyFromString({ amount, currency: 'EUR' }, 'en')).toThrow(RangeError);
});

test('an amount stays exact when it is written and read in any language', () => {
  const money = moneyFromString({ amount: '1234567.8', currency: 'EUR' });
  expect(moneyToString(money, 'en')).toBe('1,234,567.8');
  for (const language of ['en', 'fr', 'es', 'it', 'pt', 'zh', 'ja']) {
    const text = moneyToString(money, language);
    // Here the marks are undone directly; the next line sends the same text through the tolerant
    // reading of typed amounts.
    expect(formatWithDecimal(text, language)).toBe('1234567.8');
    expect(toSnapshot(moneyFromString({ amount: text, currency: 'EUR' }, language)).amount).toBe(123456780);
  }
});

test.each(['en', 'es', 'fr', 'it', 'ja', 'pt', 'zh'])(
  'numberText writes numbers in "%s" like Intl.NumberFormat',
  (language) => {
    const { format } = new Intl.NumberFormat(language);
    // The values cover rounding to three decimals, a minus sign, and four digits, which Spanish
    // and Italian leave ungrouped. The last one is 0.30000000000000004 and must appear as 0.3.
    for (const number of [0, 12.3456, 999, 1234, -1234.5, 12_345.678, 1_234_567.8, 0.1 + 0.2]) {
      expect(numberText(number, language)).toBe(format(number));
    }
  },
);

// Products are rounded to the currency's minor unit, ties to even: 0.25 times 0.5 is 0.125 and
// gives 0.12. The factor 15900 / 1.35 never ends as a decimal, yet the product must come out
// whole.
test.each([
  ['12.5', 'SGD', 0.8, '10'],
  ['1', 'SGD', 0.7449, '0.74'],
  ['32', 'SGD', 0.1, '3.2'],
  ['9999.99', 'USD', 16234.5, '162,344,837.66'],
  ['1000', 'JPY', 0.0001, '0'],
  ['5', 'EUR', 0, '0'],
  ['0.25', 'EUR', 0.5, '0.12'],
  ['9999.99', 'SGD', 15900 / 1.35, '117,777,660'],
])('%s %s times %d is %s', (amount, currency, factor, product) => {
  expect(moneyToString(multiplyMoney(moneyFromString({ amount, currency }), factor), 'en')).toBe(product);
});

// Rounding follows the target currency: 0.5 dollars at 111.851 are 55.9255 yen, shown as 56.
test.each([
  ['12.5', 'SGD', 'JPY', 111.851, '1,398'],
  ['0.5', 'SGD', 'JPY', 111.851, '56'],
  ['1000', 'JPY', 'USD', 0.0066225, '6.62'],
  ['1', 'SGD', 'USD', 0.7449, '0.74'],
])('%s %s in %s, at the rate %d, are %s', (amount, currency, to, rate, expected) => {
  const money = convertPrice({ amount, currency }, to, rate);
  expect([moneyToString(money, 'en'), priceOf(money).currency]).toEqual([expected, to]);
});

test('selectExchangeRate returns 1 for an unknown rate, and selectKnownRate undefined', () => {
  const { dispatch, getState } = makeStore();
  const rate = (from: string, to: string) => [
    selectExchangeRate(getState(), from, to),
    selectKnownRate(getState(), from, to) !== undefined,
  ];
  // Both pairs give 1, so only the second selector can tell a missing rate from a currency's rate
  // to itself.
  expect([rate('SGD', 'EUR'), rate('EUR', 'EUR')]).toEqual([
    [1, false],
    [1, true],
  ]);

  dispatch(updateExchangeRate({ from: 'SGD', to: 'EUR', val: '0.68' }));
  // The rate was given as text and must come out as a number.
  expect(rate('SGD', 'EUR')).toEqual([0.68, true]);
  dispatch(updateExchangeRate({ from: 'SGD', to: 'USD', val: 0.74 }));
  expect(getState().exchangeRate.rate).toEqual({ SGD: { EUR: 0.68, USD: 0.74 } });
  dispatch(updateExchangeRate({ from: 'SGD', to: 'USD', val: undefined }));
  // An update without a value makes a known rate unknown again.
  expect(rate('SGD', 'USD')).toEqual([1, false]);
});

test('a tip counts only in the currency in which it was given', () => {
  const { dispatch, getState } = makeStore();
  const tip = moneyFromString({ amount: '3', currency: 'EUR' });
  dispatch(setTip({ val: tip }));
  const inDollars = selectTipPrice(getState());
  expect([toSnapshot(inDollars).amount, toSnapshot(inDollars).currency.code]).toEqual([0, 'USD']);
  // The same object must come back while nothing changes, since a new zero on every call would
  // look like a change to subscribers that compare by identity.
  expect(selectTipPrice(getState())).toBe(inDollars);

  dispatch({ type: UPDATE_CURRENCY, currencyCode: 'EUR' });
  // The tip was stored all along and counts again once the currency matches.
  expect(selectTipPrice(getState())).toBe(tip);
});

test('without a known currency prices are shown in dollars', () => {
  const { dispatch, getState } = makeStore();
  dispatch({ type: UPDATE_CURRENCY });
  // The update overwrites the initial dollars with undefined, so the fallback has to come from the
  // selector.
  expect(getState().currencyCode).toEqual({ currencyCode: undefined, fetched: true });
  expect(selectCurrency(getState())).toBe('USD');
});
