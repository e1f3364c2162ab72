import type { ReviewRecord } from '@/state/records/review';
import type { AppThunk } from '@/state/types';

import { http } from '../http';
import { startRequest } from '../newest';

interface PageRequest {
  path: string;
  /** The list that the page belongs to; only its newest request counts. */
  list: string;
  /** What stands behind "FETCHING_", "RECEIVED_" and "ERROR_FETCHING_" in the names of its actions. */
  stem: string;
  /** Goes with all three actions. */
  about?: object;
  /** Makes the rest of the received action from the page. */
  read?: (page: ReviewRecord[]) => { data: ReviewRecord[] };
  /** Runs once the page is in the store. */
  then?: () => void;
}

/** Asks for one page of posts and announces how that goes. It never rejects. */
export const fetchPage =
  ({ path, list, stem, about, read = (data) => ({ data }), then }: PageRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = startRequest(list);
    dispatch({ type: `FETCHING_${stem}`, ...about });
    try {
      const { data } = await http.get(path);
      
      if (!Array.isArray(data)) throw new Error('The answer is no list of posts');
      dispatch({ type: `RECEIVED_${stem}`, ...about, ...read(data) });
      then?.();
    } catch {
      if (isNewest()) dispatch({ type: `ERROR_FETCHING_${stem}`, ...about });
    }
  };
