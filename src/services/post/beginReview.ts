import { UPDATE_POST_FIELD } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { discard } from './discard';
import { forms } from './forms';
import { keepDrafts } from './keep';

/** Empties the draft for the next review if it has a text or was sent. It is kept beforehand. */
const makeRoom = (): AppThunk => (dispatch, getState) => {
  const { text, loading, _id } = getState().reviews.post;
  if (!text && !loading && !_id) return;
  dispatch(keepDrafts());
  dispatch(forms.post.clear);
};

/** Begins a review of this type. Photos and choices from a draft without a text are carried over. */
export const beginReview =
  (type: 'dish' | 'product'): AppThunk =>
  (dispatch) => {
    dispatch(makeRoom());
    dispatch({ type: UPDATE_POST_FIELD, category: 'type', value: type });
    dispatch(keepDrafts());
  };

/** Called when the chooser for new posts is closed: a review without a text is discarded. */
export const giveUpReview = (): AppThunk => (dispatch, getState) => {
  if (getState().reviews.post.loading) return;
  dispatch(makeRoom());
  dispatch(discard('post'));
};
