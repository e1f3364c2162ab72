import type { RootState } from '../types';

/** Nothing while it is unknown. */
export const selectKnownRate = (state: RootState, from: string, to: string): number | undefined =>
  (from === to ? 1 : state.exchangeRate.rate[from]?.[to]) || undefined;

/** 1 while the rate is unknown; see `selectIsExchangeRateKnown`. */
export const selectExchangeRate = (state: RootState, from: string, to: string): number =>
  selectKnownRate(state, from, to) ?? 1;

/** Ask before a price is shown or charged in another currency than its own. */
export const selectIsExchangeRateKnown = (state: RootState, from: string, to: string): boolean =>
  selectKnownRate(state, from, to) !== undefined;

/** The currency in which prices are shown. */
export const selectCurrency = (state: RootState): string => state.currencyCode.currencyCode || 'USD';
