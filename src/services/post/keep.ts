import { isSame } from '@/app/utils/changedFields';
import { isPending } from '@/state/reviews/media';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { isBeingSent } from '../sending';
import { keyOf, selectDraft } from './draft';
import { contentOf, isEdited } from './edits';
import type { DraftName, OutgoingPost } from './outgoingPost';
import { isLacking, unsent } from './unsent';

/** Remembers what its owner is writing. */
export const keep =
  (draftName: DraftName) =>
  (owner: string, draft: OutgoingPost): void => {
    const run = { owner, draftName, key: keyOf(draftName, draft) };
    const before = unsent.get(owner, run.key);
    // As it was sent, it waits already.
    if (before && isLacking(before) && isSame(contentOf(before.draft), contentOf(draft))) return;
    unsent.write(run, draft);
  };

export const isEmpty = ({ images, text, sales }: OutgoingPost): boolean => !images?.length && !text && !sales?.title;

/** Of an edited post only what differs from it would be lost. */
const hasNothing = (draft: OutgoingPost): boolean =>
  draft._id
    ? !isEdited(draft)
    : isEmpty({ ...draft, images: draft.images?.filter((image) => !isPending(draft, image)) });

/** What stands in a draft waits until it is offered itself. */
export const keepDraft =
  (owner: string, draftName: DraftName): AppThunk =>
  (_, getState) => {
    const draft = selectDraft(getState(), draftName);
    const key = keyOf(draftName, draft);
    if (isBeingSent(key)) return;
    if (!hasNothing(draft)) keep(draftName)(owner, draft);
    else if (unsent.get(owner, key)?.stage === 'written') unsent.discard({ owner, key, draftName }, draft);
  };

/**
 * A review that is being written is offered again, from its first photo on and whatever takes its place: the end of the
 * app, a log-out, or a review of something else. So are the changes of one that is being edited.
 */
export const keepReview = (): AppThunk => (dispatch, getState) => {
  const owner = selectViewerId(getState());
  const { post, edit } = getState().reviews;
  if (owner && !post._id && post.type) dispatch(keepDraft(owner, 'post'));
  if (owner && edit._id && !edit.loading) dispatch(keepDraft(owner, 'edit'));
};
