import { toSnapshot } from 'dinero.js';

import { type Money, noMoney } from '../exchangeRate/money';
import { selectCurrency } from '../exchangeRate/selectors';
import type { RootState } from '../types';

const zeros = new Map<string, Money>();

/** Zero in a currency. It is the same object each time, so that components do not render again. */
function zeroIn(currency: string): Money {
  const money = zeros.get(currency) ?? noMoney(currency);
  zeros.set(currency, money);
  return money;
}

/** Zero if the tip was given in another currency than the one that is shown now. */
export function selectTipPrice(state: RootState): Money {
  const { price } = state.tip;
  const currency = selectCurrency(state);
  return toSnapshot(price).currency.code === currency ? price : zeroIn(currency);
}
