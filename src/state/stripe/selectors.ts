/*
 * Looks up seller ids by country and the marketplace's own countries in the `stripe` state.
 */
import type { RootState } from '../types';
import type { CountryCode } from './stripeSlice';

/**
 * Undefined both for a country without an entry and for an entry without an id.
 */
export const selectStripeSellerId = (state: RootState, countryCode: string): string | undefined =>
  state.stripe[countryCode as CountryCode]?.sellerId;

export const selectAccountCountryCodes = (state: RootState): ReadonlySet<string> => state.stripe.accountCountryCodes;
