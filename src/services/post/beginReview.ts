import { UPDATE_POST_FIELD } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { discard } from './discard';
import { forms } from './forms';
import { keepDrafts } from './keep';

/** Makes room for the next review. One that has words, or was sent, stays whole beside it. */
const makeRoom = (): AppThunk => (dispatch, getState) => {
  const { text, loading, _id } = getState().reviews.post;
  if (!text && !loading && !_id) return;
  dispatch(keepDrafts());
  dispatch(forms.post.clear);
};

/** Photos and choices without words go on with the new type. */
export const beginReview =
  (type: 'dish' | 'product'): AppThunk =>
  (dispatch) => {
    dispatch(makeRoom());
    dispatch({ type: UPDATE_POST_FIELD, category: 'type', value: type });
    dispatch(keepDrafts());
  };

/** For whoever leaves the choice of what to post: of a review that has no words yet nothing stays. */
export const giveUpReview = (): AppThunk => (dispatch, getState) => {
  if (getState().reviews.post.loading) return;
  dispatch(makeRoom());
  dispatch(discard('post'));
};
