import { isPending } from '@/state/reviews/media';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk, RootState } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { contentOf, keep } from './formDraft';
import type { DraftName, OutgoingPost } from './outgoingPost';
import { keyOf, selectDraft } from './run';
import { isBeingSent, unsent } from './unsent';

export const isEmpty = ({ images, text, sales }: OutgoingPost): boolean => !images?.length && !text && !sales?.title;

/** Of an edited post only what differs from it would be lost. */
function hasNothing(state: RootState, draft: OutgoingPost): boolean {
  const posted = selectReview(state, draft._id ?? '');
  if (draft._id) return posted?.type !== undefined && contentOf(posted) === contentOf(draft);
  return isEmpty({ ...draft, images: draft.images?.filter((image) => !isPending(draft, image)) });
}

/** What is being written there waits until it is offered itself. */
export const putAside =
  (owner: string, draftName: DraftName): AppThunk =>
  (_, getState) => {
    const draft = selectDraft(getState(), draftName);
    const key = keyOf(draftName, draft);
    if (isBeingSent(key)) return;
    const kept = unsent.get(owner, key);
    if (hasNothing(getState(), draft)) {
      // What may have reached the server is not forgotten until that is known.
      if (kept?.isUnfinished && !kept.asked && !kept.saved) unsent.drop(owner, key);
      return;
    }
    keep(draftName)(owner, draft);
  };

/**
 * A review that is being written is offered again, from its first photo on and whatever takes its place: the end of the
 * app, a log-out, or a review of something else. So are the changes of one that is being edited.
 */
export const keepReview = (): AppThunk => (dispatch, getState) => {
  const owner = selectViewerId(getState());
  const { post, edit } = getState().reviews;
  if (owner && !post._id && post.type) dispatch(putAside(owner, 'post'));
  if (owner && edit._id && !edit.loading) dispatch(putAside(owner, 'edit'));
};
