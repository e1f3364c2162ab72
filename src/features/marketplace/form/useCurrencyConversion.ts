import { useEffect } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { type Money, moneyToString, priceIn } from '@/state/exchangeRate/money';
import { selectKnownRate } from '@/state/exchangeRate/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { Price } from '@/state/records/marketplace';

import { loadExchangeRate } from '../listing/loadExchangeRate';

interface Conversion {
  convertedPrice: Money;
  /** In which the price is given now: its own while the rate is unknown. */
  currency: string;
  /** 1 while it is unknown. */
  exchangeRate: number;
  /** The amount as the reader's language writes it. */
  localizedAmount: string;
}

/** A price in the currency `to`, or in its own until the rate is known. It asks for the rate. */
export function useCurrencyConversion({ from, to }: { from?: Price; to: string }): Conversion {
  const { language } = useTranslation().i18n;
  const dispatch = useAppDispatch();
  const ownCurrency = from?.currency ?? to;
  const rate = useAppSelector((state) => selectKnownRate(state, ownCurrency, to));
  useEffect(() => {
    void dispatch(loadExchangeRate(ownCurrency, to));
  }, [dispatch, ownCurrency, to]);

  const convertedPrice = priceIn(to, from, rate);
  return {
    convertedPrice,
    currency: rate === undefined ? ownCurrency : to,
    exchangeRate: rate ?? 1,
    localizedAmount: moneyToString(convertedPrice, language),
  };
}
