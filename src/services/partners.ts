/*
 * Fetches the partners for the phone's system, stores them on the device and then shows them. Any
 * failure on that way leads to the stored copy instead.
 */
import { http } from '@/api/http';
import { config } from '@/app/config';
import { readStored, setItem } from '@/app/storage';
import { device } from '@/platform/device';
import { ERROR_FETCHING_PARTNERS, FETCHING_PARTNERS, RECEIVED_PARTNERS } from '@/state/partners/actionTypes';
import type { PartnerRecord } from '@/state/records/impact';
import type { AppThunk } from '@/state/types';

const storageKey = 'partners';

/** The charities that credits can be given to. If they cannot be fetched, those of the last time are shown. */
export const fetchPartners = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: FETCHING_PARTNERS });
  try {
    const url = `${config.api.partners}?platform=${device.os}`;
    const { data } = await http.get<PartnerRecord[]>(url, { outlivesSession: true });
    // Checked before `setItem`, so an answer of another shape cannot replace the stored list.
    if (!Array.isArray(data)) throw new Error('The answer is no list of partners');
    await setItem(storageKey, data);
    dispatch({ type: RECEIVED_PARTNERS, data });
  } catch {
    dispatch({ type: ERROR_FETCHING_PARTNERS });
    // The error is dispatched first and the stored list after it; with nothing stored, the error
    // stands alone.
    const data = readStored<PartnerRecord[]>(storageKey);
    if (data) dispatch({ type: RECEIVED_PARTNERS, data });
  }
};
