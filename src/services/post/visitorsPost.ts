import { isMemberToken } from '@/state/isMemberToken';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { setFields } from './draft';
import { leaveDraft } from './formDraft';

/** Keeps what a visitor wanted to post until they have logged in, or return to the form without logging in. */
export const keepVisitorsPost = (): AppThunk => (dispatch, getState) => {
  if (!isMemberToken(getState().token)) dispatch(setFields('general', { isVisitors: true }));
};

/**
 * Turns what a visitor wanted to post into an unfinished post of the member who has logged in. Until the member's record
 * has loaded, the post stays in the draft: it could not be stored for them.
 */
export const takeOverVisitorsPost = (): AppThunk => (dispatch, getState) => {
  const { isVisitors, draftId } = getState().reviews.generalPost;
  if (!isVisitors || !selectViewerId(getState())) return;
  dispatch(setFields('general', { isVisitors: false }));
  dispatch(leaveDraft('general')(draftId));
};
