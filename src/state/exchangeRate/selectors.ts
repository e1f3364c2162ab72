import type { RootState } from '../types';

const knownRate = (state: RootState, from: string, to: string): number | undefined =>
  (from === to ? 1 : state.exchangeRate.rate[from]?.[to]) || undefined;

/** 1 while the rate is unknown; see `selectIsExchangeRateKnown`. */
export const selectExchangeRate = (state: RootState, from: string, to: string): number =>
  knownRate(state, from, to) ?? 1;

/** Ask before a price is shown or charged in another currency than its own. */
export const selectIsExchangeRateKnown = (state: RootState, from: string, to: string): boolean =>
  knownRate(state, from, to) !== undefined;

/** The currency in which prices are shown. */
export const selectCurrency = (state: RootState): string => state.currencyCode.currencyCode || 'USD';
