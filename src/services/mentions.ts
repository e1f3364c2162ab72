import { startRequest } from '@/api/newest';
import { CLEAR_MENTIONS, ERROR_FETCHING_MENTIONS, FETCHING_MENTIONS, RECEIVED_MENTIONS } from '@/state/mentions/actionTypes';
import type { AppThunk } from '@/state/types';

import { findHashtags } from './hashtags';

/** Suggests hashtags that begin with what was typed after "#". */
export const findHashtag =
  (name: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = startRequest('mentions');
    dispatch({ type: FETCHING_MENTIONS });
    try {
      const payload = await findHashtags(name);
      if (isNewest()) dispatch({ type: RECEIVED_MENTIONS, payload });
    } catch (error) {
      if (isNewest()) dispatch({ type: ERROR_FETCHING_MENTIONS, payload: error });
    }
  };

/** Also takes back the question that is still on its way. */
export const clearSearch = (): AppThunk => (dispatch) => {
  startRequest('mentions');
  dispatch({ type: CLEAR_MENTIONS });
};
