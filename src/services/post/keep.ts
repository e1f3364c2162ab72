import { isSame } from '@/app/utils/changedFields';
import { isPending } from '@/state/reviews/media';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { atRest, keyOf, type Run, selectDraft } from './draft';
import { contentOf, isEdited } from './edits';
import type { DraftName, OutgoingPost } from './outgoingPost';
import { isBeingSent } from '../sending';
import { unsent } from './unsent';

/** Remembers what its owner is writing. The answer forgets it again. */
export const keep =
  (draftName: DraftName) =>
  (owner: string, draft: OutgoingPost): (() => void) => {
    const key = keyOf(draftName, draft);
    const before = unsent.get(owner, key);
    // As it was tried, it waits already: it may have reached the server.
    if (before?.stage === 'sent' && isSame(contentOf(before.draft), contentOf(draft))) return () => {};
    unsent.put(owner, { ...before, key, draftName, draft: atRest(draft), stage: 'written' });
    return () => (before ? unsent.put(owner, before) : unsent.drop(owner, key));
  };

/** From here on a post is remembered until it is out: whatever happens on its way, its member has it back. */
export function keepSent(run: Run, post: OutgoingPost): Run {
  const { owner, key, draftName } = run;
  unsent.put(owner, { ...unsent.get(owner, key), key, draftName, draft: atRest(post), stage: 'sent' });
  return run;
}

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
    const kept = unsent.get(owner, key);
    if (!hasNothing(draft) || kept?.askedEdit) keep(draftName)(owner, draft);
    // What may have reached the server is not forgotten until that is known.
    else if (kept?.stage === 'written' && !kept.asked) unsent.drop(owner, key);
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
