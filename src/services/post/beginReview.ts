import { UPDATE_POST_FIELD } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { discard } from './discard';
import { forms } from './forms';
import { keepDrafts } from './keepDrafts';

/** Stores and empties the draft if it has a text or was sent, so that it is free for the next review. */
const makeRoom = (): AppThunk => (dispatch, getState) => {
  const { text, loading, _id } = getState().reviews.post;
  if (!text.trim() && !loading && !_id) return;
  dispatch(keepDrafts());
  dispatch(forms.post.clear);
};

/**
 * Begins a review of this type, and returns the number of its draft. Photos and choices from a draft without a text are
 * carried over. `begun` is the number of the draft if the member has come back from a later step: the text stays, too.
 */
export const beginReview =
  (type: 'dish' | 'product', begun?: number): AppThunk<number> =>
  (dispatch, getState) => {
    if (getState().reviews.post.draftId !== begun) dispatch(makeRoom());
    // Dishes and products have different labels: the form of one could neither show nor remove those of the other.
    if (getState().reviews.post.type !== type)
      dispatch({ type: UPDATE_POST_FIELD, category: 'sustainabilityLabels', value: undefined });
    dispatch({ type: UPDATE_POST_FIELD, category: 'type', value: type });
    dispatch(keepDrafts());
    return getState().reviews.post.draftId;
  };

/**
 * Call this when somebody closes the screen that offers the kinds of posts. A review that has a text is stored, not
 * lost.
 */
export const discardReviewWithoutText = (): AppThunk => (dispatch, getState) => {
  if (getState().reviews.post.loading) return;
  dispatch(makeRoom());
  dispatch(discard('post'));
};
