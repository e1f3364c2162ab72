import { delay } from '@/app/utils/delay';
import { api } from '@/services/queries';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

const STEP_MS = 250;
const LONGEST_WAIT_MS = 10_000;

/** The record of a new member comes a moment after their log-in. */
const waitForViewerId = (): AppThunk<Promise<string>> => async (_dispatch, getState) => {
  for (let waited = 0; waited < LONGEST_WAIT_MS; waited += STEP_MS) {
    const id = selectViewerId(getState());
    if (id) return id;
    await delay(STEP_MS);
  }
  throw new Error('Nobody knows yet who the new member is');
};

export const saveInterests =
  (interests: string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const id = await dispatch(waitForViewerId());
    await dispatch(api.endpoints.patchUser.initiate({ id, interests })).unwrap();
  };
