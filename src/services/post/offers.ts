import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';
import type { AppThunk, RootState } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { isInForm } from '../openForms';
import { isBeingSent } from '../sending';
import { isRepost, keyOf, ownsDraft, type Run, selectDraft } from './draft';
import { freeEdit, takeUp } from './formDraft';
import { forms, isInFront, isOpen } from './forms';
import { isEmpty, keepDrafts } from './keep';
import { isPosted, type PostedPost } from './outgoingPost';
import { isDeleted } from './posted';
import { saveEdit } from './saveEdit';
import { type PostRequest, sendPost } from './sendPost';
import { settleLater, settlePosts } from './settle';
import { isUndelivered, unsent, type UnsentPost } from './unsent';

/** How long a message about an unsent post stays. A press on it leads to the post. */
const OFFER_MS = 5000;

function messageOf({ key, stage, draftName, draft }: UnsentPost): TextKey {
  if (stage === 'published') return 'post.unsent.photos';
  if (isRepost(key)) return 'repost.error';
  if (draft._id) return 'post.unsent.openChanges';
  return draftName === 'post' ? 'post.unsent.openReview' : 'post.unsent.openPost';
}

const offer =
  (post: UnsentPost): AppThunk =>
  (dispatch) =>
    showFlashMessage({
      duration: OFFER_MS,
      backgroundColor: COLORS.hint,
      message: i18n.t(messageOf(post)),
      onPress: () => dispatch(reopen(post)),
    });

/** Offers a post that did not (wholly) arrive, and goes on looking for it. An open form shows the error itself. */
const offerUndelivered =
  (run: Run): AppThunk =>
  (dispatch, getState) => {
    dispatch(freeEdit(run));
    const post = unsent.get(run.owner, run.key);
    if (!post || !isUndelivered(post)) return;
    if (!isOpen(getState(), post)) dispatch(offer(post));
    dispatch(settleLater());
  };

export const send =
  (run: Run, request: PostRequest): AppThunk<Promise<void>> =>
  async (dispatch) =>
    dispatch(offerUndelivered(await dispatch(sendPost(run, request))));

export const save =
  (run: Run, post: PostedPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(saveEdit(run, post));
    dispatch(offerUndelivered(run));
  };

/** Whether there is no room for a post in its form, because another one is written there or on its way. */
function isTaken(state: RootState, post: UnsentPost): boolean {
  const { draftName } = post;
  const current = selectDraft(state, draftName);
  const isEmptyForm = isEmpty(current) && !current._id;
  return !ownsDraft(state, post) && !isEmptyForm && isOpen(state, { draftName, key: keyOf(draftName, current) });
}

/** Leads back to a post that did not get out, or sends it again if no form is free for it. */
const reopen =
  ({ owner, key }: Run): AppThunk =>
  (dispatch, getState) => {
    const post = unsent.get(owner, key);
    // The post may be done with, or its member gone, while the message is still there.
    if (!post || post.stage === 'discarded' || selectViewerId(getState()) !== owner) return;
    if (isBeingSent(key) || isInForm(key)) return;
    const { stage, draftName, draft } = post;
    if (stage === 'published') void dispatch(resumePosts());
    else if (isRepost(key) || isTaken(getState(), post)) {
      if (stage === 'sent') void dispatch(isPosted(draft) ? save(post, draft) : send(post, { review: draft }));
    } else {
      if (!ownsDraft(getState(), post)) {
        dispatch(keepDrafts());
        dispatch(takeUp(post));
      }
      if (!isInFront(forms[draftName].route)) forms[draftName].open();
    }
  };

/** Reminds a member of a post that they have not finished, if there is one and its form is free. */
export const offerUnsent = (): AppThunk => (dispatch, getState) => {
  const waits = (post: UnsentPost): boolean =>
    !isBeingSent(post.key) &&
    !isOpen(getState(), post) &&
    (isUndelivered(post) || (post.stage === 'written' && !isTaken(getState(), post)));
  const post = unsent.all(selectViewerId(getState())).findLast(waits);
  if (post) dispatch(offer(post));
};

/** Forgets changes of posts that were deleted on another phone. */
const forgetDeleted = (): AppThunk<Promise<unknown>> => (_, getState) =>
  Promise.all(
    unsent.all(selectViewerId(getState())).map(async (post) => {
      const { stage, draft } = post;
      if (stage === 'written' && isPosted(draft) && (await isDeleted(draft._id).catch(() => false))) unsent.end(post);
    }),
  );

/** Continues what was left half done when the app was closed, or at the last log-out. */
export const resumePosts = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.all([dispatch(settlePosts()), dispatch(forgetDeleted())]);
  dispatch(offerUnsent());
};
