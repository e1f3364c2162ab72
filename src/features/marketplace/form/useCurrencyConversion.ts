import { useEffect } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { type Money, moneyToString, moneyIn } from '@/state/exchangeRate/money';
import { selectKnownRate } from '@/state/exchangeRate/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { Price } from '@/state/records/marketplace';

import { loadExchangeRate } from '../listing/loadExchangeRate';

interface Conversion {
  convertedPrice: Money;
  /** The currency of `convertedPrice`: the original one while the rate is unknown. */
  currency: string;
  /** 1 while the rate is unknown. */
  exchangeRate: number;
  /** The amount in the number format of the viewer's language. */
  localizedAmount: string;
}

/** Converts a price into the currency `to`. The price keeps its own currency until the rate has been loaded. */
export function useCurrencyConversion({ from, to }: { from?: Price; to: string }): Conversion {
  const { language } = useTranslation().i18n;
  const dispatch = useAppDispatch();
  const ownCurrency = from?.currency ?? to;
  const rate = useAppSelector((state) => selectKnownRate(state, ownCurrency, to));
  useEffect(() => {
    void dispatch(loadExchangeRate(ownCurrency, to));
  }, [dispatch, ownCurrency, to]);

  const convertedPrice = moneyIn(to, from, rate);
  return {
    convertedPrice,
    currency: rate === undefined ? ownCurrency : to,
    exchangeRate: rate ?? 1,
    localizedAmount: moneyToString(convertedPrice, language),
  };
}
