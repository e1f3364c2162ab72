import { askToWait } from '@/components/askToSignUp';
import type { AppThunk } from '@/state/types';
import type { UserEntry } from '@/state/users/all';
import { selectViewer } from '@/state/users/selectors';

import { ifLoggedIn } from '../ifLoggedIn';

/** Who posts. A visitor is led to the log-in, and a member whose record is not there yet is asked to wait. */
export const memberToPost = (): AppThunk<{ viewer: UserEntry; token: string } | null> => (dispatch, getState) => {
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
