import { askForList, forgetRequests } from '@/api/newest';
import {
  CLEAR_MENTIONS,
  ERROR_FETCHING_MENTIONS,
  FETCHING_MENTIONS,
  RECEIVED_MENTIONS,
} from '@/state/mentions/actionTypes';
import type { AppThunk } from '@/state/types';

import { getHashtags } from './hashtags';

/** Suggests hashtags that begin with what was typed after "#". */
export const findHashtag =
  (name: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: FETCHING_MENTIONS });
    const outcome = await askForList('mentions', name, () => getHashtags(name));
    if (!outcome) return;
    if ('error' in outcome) dispatch({ type: ERROR_FETCHING_MENTIONS, payload: outcome.error });
    else dispatch({ type: RECEIVED_MENTIONS, payload: outcome.answer });
  };

/** Also takes back the question that is still on its way. */
export const clearSearch = (): AppThunk => (dispatch) => {
  forgetRequests('mentions');
  dispatch({ type: CLEAR_MENTIONS });
};
