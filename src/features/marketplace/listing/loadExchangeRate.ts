import { api } from '@/services/queries';
import { updateExchangeRate } from '@/state/exchangeRate/exchangeRateSlice';
import { selectKnownRate } from '@/state/exchangeRate/selectors';
import type { AppThunk } from '@/state/types';

/** Rates move all day. In seconds. */
const OLD_AFTER = 60;

/**
 * All prices in view ask for their rate; the server is asked once. One that has grown old stays until the next is there.
 * Answers whether prices are shown as they are now, which is in their own currency while no rate is known.
 */
export const loadExchangeRate =
  (from: string, to: string, oldAfter = OLD_AFTER): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (from === to) return true;
    const options = { subscribe: false, forceRefetch: oldAfter };
    const query = api.endpoints.getExchangeRates.initiate({ currencyPair: { from, to } }, options);
    const { data, isSuccess } = await dispatch(query);
    const val = Number(data?.exchangeRate?.value);
    const known = selectKnownRate(getState(), from, to);
    if (!isSuccess || !(val > 0)) return known === undefined;
    if (val !== known) dispatch(updateExchangeRate({ from, to, val }));
    return true;
  };
