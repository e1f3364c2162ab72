import { changedFields, isSame } from '@/app/utils/changedFields';
import type { ReviewRecord } from '@/state/records/review';
import { EDIT_LISTING } from '@/state/reviews/actionTypes';
import { hasChanges } from '@/state/reviews/salesPost';
import type { AppThunk } from '@/state/types';

import { change, selectDraft } from './draft';
import { contentOf, rebase } from './edits';
import type { DraftName, OutgoingPost } from './outgoingPost';
import { readAnew } from './readAnew';

/**
 * The form of a listing reads its draft once: the newer one gets a form of its own. Where something is written already,
 * only that will be sent.
 */
const refreshListing =
  (before: OutgoingPost, post: ReviewRecord): AppThunk =>
  (dispatch, getState) => {
    const draft = getState().reviews.salesPost;
    if (hasChanges(draft) || isSame(contentOf(post), contentOf(before))) return;
    dispatch({ type: EDIT_LISTING, review: post });
    dispatch(change('sales', { form: draft.form }));
  };

/**
 * Members change their posts on other phones, too: an edit begins with what this one knows, and what was written
 * elsewhere follows as soon as the server has told it.
 */
export const refreshEdit =
  (draftName: DraftName): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = selectDraft(getState(), draftName);
    const { _id } = before;
    if (!_id) return;
    const post = await dispatch(readAnew(_id));
    const draft = selectDraft(getState(), draftName);
    // By now it may be saved, or on its way.
    if (!post || draft._id !== _id || draft.loading) return;
    if (draftName === 'sales') dispatch(refreshListing(before, post));
    else dispatch(change(draftName, { ...changedFields(draft, rebase(draft, post)), errors: draft.errors }));
  };
