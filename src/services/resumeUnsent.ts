import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

import { newMembers } from './auth/newMembers';
import { resumeComments } from './comments/resumeComments';
import { resumePosts } from './post/offerUnsent';

/**
 * Continues with the posts and comments that the server does not have yet, and reminds the member of those that need
 * them. A new member is not interrupted: the onboarding calls this once they have finished it.
 */
export const resumeUnsent = (): AppThunk => (dispatch, getState) => {
  if (newMembers.has(selectViewer(getState()).username)) return;
  void dispatch(resumePosts());
  void dispatch(resumeComments());
};
