import { api } from '@/services/queries';
import { updateExchangeRate } from '@/state/exchangeRate/exchangeRateSlice';
import { selectKnownRate } from '@/state/exchangeRate/selectors';
import type { AppThunk } from '@/state/types';

/** A rate that is older, in seconds, is loaded again. */
const MAX_AGE = 60;

/**
 * Loads an exchange rate; all prices on the screen share one request. An old rate stays until the new one arrives.
 * Resolves with false if prices are still converted with an outdated rate. Prices without any rate keep their own
 * currency, which is right, so it resolves with true.
 */
export const loadExchangeRate =
  (from: string, to: string, maxAge = MAX_AGE): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (from === to) return true;
    const options = { subscribe: false, forceRefetch: maxAge };
    const query = api.endpoints.getExchangeRates.initiate({ currencyPair: { from, to } }, options);
    const { data, isSuccess } = await dispatch(query);
    const val = Number(data?.exchangeRate?.value);
    const known = selectKnownRate(getState(), from, to);
    if (!isSuccess || !(val > 0)) return known === undefined;
    if (val !== known) dispatch(updateExchangeRate({ from, to, val }));
    return true;
  };
