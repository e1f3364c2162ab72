import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { removeSingleMedia } from '../media/removeSingleMedia';
import { keyOf, selectDraft } from './draft';
import { forms } from './forms';
import type { DraftName } from './outgoingPost';
import { settle } from './settle';
import { unsent } from './unsent';

/** Forgets a post that its member has discarded, also where it has reached the server without their knowledge. */
const forget =
  (owner: string, key: string): AppThunk =>
  (dispatch) => {
    const post = unsent.get(owner, key);
    if (!post?.asked && !post?.askedEdit) {
      unsent.drop(owner, key);
      return;
    }
    unsent.change(owner, key, { stage: 'discarded' });
    void dispatch(settle(owner, key));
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
