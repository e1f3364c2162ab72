import { askToWait } from '@/components/askToSignUp';
import type { AppThunk } from '@/state/types';
import type { UserEntry } from '@/state/users/all';
import { selectViewer } from '@/state/users/selectors';

import { ifLoggedIn } from '../ifLoggedIn';

/**
 * Returns the member who wants to post, or null: a visitor is led to the log-in, and a member whose record has not
 * loaded yet is asked to wait.
 */
export const requireMember = (): AppThunk<{ viewer: UserEntry; token: string } | null> => (dispatch, getState) => {
  const { token } = getState();
  const viewer = selectViewer(getState());
  let isMember = false;
  dispatch(
    ifLoggedIn(token, () => {
      isMember = true;
    }),
  );
  if (!isMember || !token) return null;
  if (viewer._id) return { viewer, token };
  askToWait();
  return null;
};
