import { forgetRequests, Overtaken } from '@/api/newest';
import {
  CLEAR_MENTIONS,
  ERROR_FETCHING_MENTIONS,
  FETCHING_MENTIONS,
  RECEIVED_MENTIONS,
} from '@/state/mentions/actionTypes';
import type { AppThunk } from '@/state/types';

import { getHashtags } from './hashtags';
import { read } from './read';

/** Suggests hashtags that begin with what was typed after "#". */
export const findHashtag =
  (name: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: FETCHING_MENTIONS });
    const [error] = await dispatch(
      read({
        of: 'mentions',
        question: name,
        ask: () => getHashtags(name),
        show: (payload) => dispatch({ type: RECEIVED_MENTIONS, payload }),
      }),
    );
    if (error && !(error instanceof Overtaken)) dispatch({ type: ERROR_FETCHING_MENTIONS, payload: error });
  };

/** Clears the suggestions, and drops the request for new ones if it is still under way. */
export const clearSearch = (): AppThunk => (dispatch) => {
  forgetRequests('mentions');
  dispatch({ type: CLEAR_MENTIONS });
};
