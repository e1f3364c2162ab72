import { UPDATE_POST_FIELD } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { removeSingleMedia } from '../media/removeSingleMedia';
import { keyOf, selectDraft } from './draft';
import { forms } from './forms';
import { keepReview } from './keep';
import type { DraftName } from './outgoingPost';
import { forget } from './settle';

/** Makes room for the next review. One that has words, or was sent, stays whole beside it. */
const makeRoom = (): AppThunk => (dispatch, getState) => {
  const { text, loading, _id } = getState().reviews.post;
  if (!text && !loading && !_id) return;
  dispatch(keepReview());
  dispatch(forms.post.clear);
};

/** Photos and choices without words go on with the new type. */
export const beginReview =
  (type: 'dish' | 'product'): AppThunk =>
  (dispatch) => {
    dispatch(makeRoom());
    dispatch({ type: UPDATE_POST_FIELD, category: 'type', value: type });
    dispatch(keepReview());
  };

/** For whoever leaves the choice of what to post: of a review that has no words yet nothing stays. */
export const giveUpReview = (): AppThunk => (dispatch, getState) => {
  if (getState().reviews.post.loading) return;
  dispatch(makeRoom());
  dispatch(discard('post'));
};

/**
 * Throws a draft away, with the photos that were uploaded for it alone. Nothing happens while it is being sent, nor to
 * a review that is on the server: the answer is false then.
 */
export const discard =
  (draftName: DraftName): AppThunk<boolean> =>
  (dispatch, getState) => {
    const draft = selectDraft(getState(), draftName);
    const { images = [], uploadedImages = {}, loading, _id: postId } = draft;
    if (loading || (draftName === 'post' && postId)) return false;
    for (const { _id, tempID = 0 } of images) {
      const removal = {
        media: { tempID },
        entityType: draftName,
        uploadedID: uploadedImages[tempID]?._id,
        // What was uploaded for a listing stays with the server.
        doNotDelete: draftName === 'sales',
      };
      if (!_id) void dispatch(removeSingleMedia(removal));
    }
    dispatch(forms[draftName].clear);
    const owner = selectViewerId(getState());
    if (owner) dispatch(forget(owner, keyOf(draftName, draft)));
    return true;
  };
