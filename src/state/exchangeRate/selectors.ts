import type { RootState } from '../types';

/** Undefined while the rate is unknown: prices stay in their own currency then. */
export const selectKnownRate = (
  { exchangeRate }: Pick<RootState, 'exchangeRate'>,
  from: string,
  to: string,
): number | undefined => (from === to ? 1 : exchangeRate.rate[from]?.[to]) || undefined;

/** 1 while the rate is unknown; see `selectKnownRate`. */
export const selectExchangeRate = (state: RootState, from: string, to: string): number =>
  selectKnownRate(state, from, to) ?? 1;

/** The currency in which prices are shown. */
export const selectCurrency = ({ currencyCode }: Pick<RootState, 'currencyCode'>): string =>
  currencyCode.currencyCode || 'USD';
