import { api } from '@/services/queries';
import { updateExchangeRate } from '@/state/exchangeRate/exchangeRateSlice';
import { selectKnownRate } from '@/state/exchangeRate/selectors';
import type { AppThunk } from '@/state/types';

/** In seconds. An older rate is loaded again. */
const MAX_AGE = 60;

/**
 * Loads an exchange rate. All prices on the screen share one request, and an old rate stays until the new one arrives.
 * Resolves with whether the prices on the screen can be relied on. They cannot if the request has failed and an old
 * rate is still in use. Without any rate they can: then they are shown in their own currency.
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
