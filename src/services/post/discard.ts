import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { removeSingleMedia } from '../media/removeSingleMedia';
import { keyOf, selectDraft } from './draft';
import { finishPosts } from './finishPosts';
import { forms } from './forms';
import type { DraftName } from './outgoingPost';
import { unsent } from './unsent';

/**
 * Throws a draft away, with the photos that were uploaded only for it. Returns false, and changes nothing, while the
 * post is being sent, and if the draft holds a review that is already on the server.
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
        // Photos of a listing stay on the server.
        doNotDelete: draftName === 'sales',
      };
      // Photos with an `_id` belong to a post on the server.
      if (!_id) void dispatch(removeSingleMedia(removal));
    }
    dispatch(forms[draftName].clear);
    const owner = selectViewerId(getState());
    const key = keyOf(draftName, draft);
    const kept = owner && unsent.get(owner, key);
    if (kept) {
      unsent.markDiscarded({ owner, key, draftName }, kept.draft);
      void dispatch(finishPosts());
    }
    return true;
  };
