import { currentSession, type Session } from '@/api/session/session';
import type { AppThunk, RootState } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { fetchCollections } from '../users/follows';

/** Log-ins whose last change got no answer: the server may have more than the store knows of. */
const inDoubt = new WeakSet<Session>();

/**
 * Makes a change to the viewer's collections once. Where no good answer came, `find` looks for what was wanted among the
 * collections as they are now. As long as these cannot be read, nothing is sent again.
 */
export const doOnce =
  <Result>(send: () => Promise<Result>, find: (state: RootState) => Result | undefined): AppThunk<Promise<Result>> =>
  async (dispatch, getState) => {
    const session = currentSession();
    const look = async () => {
      inDoubt.add(session);
      if (!(await dispatch(fetchCollections(selectViewerId(getState()) ?? '')))) return undefined;
      inDoubt.delete(session);
      return find(getState());
    };
    const left = inDoubt.has(session) ? await look() : undefined;
    if (left) return left;
    if (inDoubt.has(session)) throw new Error('Nobody knows what the last try has done');
    try {
      return await send();
    } catch (error) {
      const done = await look();
      if (done) return done;
      throw error;
    }
  };
