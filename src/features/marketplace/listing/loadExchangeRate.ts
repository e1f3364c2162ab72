import { api } from '@/services/queries';
import { updateExchangeRate } from '@/state/exchangeRate/exchangeRateSlice';
import { selectKnownRate } from '@/state/exchangeRate/selectors';
import type { AppThunk } from '@/state/types';

/** All prices in view ask for their rate; the server is asked once. */
export const loadExchangeRate =
  (from: string, to: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isKnown = () => selectKnownRate(getState(), from, to) !== undefined;
    if (isKnown()) return;
    const query = api.endpoints.getExchangeRates.initiate({ currencyPair: { from, to } }, { subscribe: false });
    const val = (await dispatch(query)).data?.exchangeRate?.value;
    if (Number(val) > 0 && !isKnown()) dispatch(updateExchangeRate({ from, to, val }));
  };
