import { api } from '@/services/queries';
import { updateExchangeRate } from '@/state/exchangeRate/exchangeRateSlice';
import { selectKnownRate } from '@/state/exchangeRate/selectors';
import type { AppThunk } from '@/state/types';

/** Rates move all day. */
const OLD_AFTER_SECONDS = 60;

/** All prices in view ask for their rate; the server is asked once. One that has grown old stays until the next is there. */
export const loadExchangeRate =
  (from: string, to: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (from === to) return;
    const options = { subscribe: false, forceRefetch: OLD_AFTER_SECONDS };
    const query = api.endpoints.getExchangeRates.initiate({ currencyPair: { from, to } }, options);
    const val = Number((await dispatch(query)).data?.exchangeRate?.value);
    if (val > 0 && val !== selectKnownRate(getState(), from, to)) dispatch(updateExchangeRate({ from, to, val }));
  };
