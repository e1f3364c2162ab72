import { COLORS } from '@/app/constants/colors';
import { flashStore, hideMessageAbout, showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';
import type { AppThunk, RootState } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { isInForm } from '../openForms';
import { isBeingSent } from '../sending';
import { isInDraft, isRepost, keyOf, type Run, selectDraft } from './draft';
import { finishPosts, finishPostsLater } from './finishPosts';
import { putInForm, unlockEdit } from './formDraft';
import { forms, isInFront, isOpen } from './forms';
import { isEmpty, keepDrafts } from './keepDrafts';
import { type DraftName, isOnServer, type PostedPost } from './outgoingPost';
import { isDeleted } from './posted';
import { saveEdit } from './saveEdit';
import { type PostRequest, sendPost } from './sendPost';
import { isUndelivered, unsent, type UnsentPost } from './unsent';
import { takeOverVisitorsPost } from './visitorsPost';

/*
 * Posts are sent in the background, so their member may be on any screen when one fails, or have forgotten one that is
 * unfinished. This file reminds them with a message, and a press on it leads back to the post.
 */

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
      about: post.key,
      duration: OFFER_MS,
      backgroundColor: COLORS.hint,
      message: i18n.t(messageOf(post)),
      onPress: () => dispatch(reopen(post)),
    });

/**
 * If the server lacks a post or part of it, reminds its member and goes on trying. There is no reminder while the form
 * of the post is open: the form shows the error itself.
 */
const offerUndelivered =
  (run: Run): AppThunk =>
  (dispatch, getState) => {
    dispatch(unlockEdit(run));
    const post = unsent.get(run.owner, run.key);
    if (!post || !isUndelivered(post)) return;
    if (!isOpen(getState(), post)) dispatch(offer(post));
    dispatch(finishPostsLater());
  };

/** Sends a new post, and reminds its member of it if that fails. */
export const sendInBackground =
  (run: Run, request: PostRequest): AppThunk<Promise<void>> =>
  async (dispatch) =>
    dispatch(offerUndelivered(await dispatch(sendPost(run, request))));

/** Saves an edit, and reminds its member of it if that fails. */
export const saveInBackground =
  (run: Run, post: PostedPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(saveEdit(run, post));
    dispatch(offerUndelivered(run));
  };

/** Whether the form of a post is open with another post in it. */
function isFormTaken(state: RootState, post: UnsentPost): boolean {
  const { draftName } = post;
  const current = selectDraft(state, draftName);
  const isEmptyForm = isEmpty(current) && !current._id;
  return !isInDraft(state, post) && !isEmptyForm && isOpen(state, { draftName, key: keyOf(draftName, current) });
}

/**
 * Leads from the reminder back to the post: opens it in its form, and stores what is in there. A post that was sent
 * before is sent again instead if its form holds another one.
 */
const reopen =
  ({ owner, key }: Run): AppThunk =>
  (dispatch, getState) => {
    const post = unsent.get(owner, key);
    // While the message was shown, the post may have been finished, or its member may have logged out.
    if (!post || post.stage === 'discarded' || selectViewerId(getState()) !== owner) return;
    if (isBeingSent(key) || isInForm(key)) return;
    const { stage, draftName, draft } = post;
    const isSentAgain = stage === 'sent' && (isRepost(key) || isFormTaken(getState(), post));
    if (stage === 'published') void dispatch(resumePosts());
    else if (isSentAgain)
      void dispatch(isOnServer(draft) ? saveInBackground(post, draft) : sendInBackground(post, { review: draft }));
    else {
      if (!isInDraft(getState(), post)) {
        dispatch(keepDrafts());
        dispatch(putInForm(post));
      }
      if (!isInFront(forms[draftName].route)) forms[draftName].open();
    }
  };

/**
 * Reminds a member of a post that they have not finished, if there is one and its form is free. Posts of other kinds do
 * not count if `draftName` is given. Returns a function that hides the reminder.
 */
export const offerUnsent =
  (draftName?: DraftName): AppThunk<() => void> =>
  (dispatch, getState) => {
    const isWaiting = (post: UnsentPost): boolean =>
      (!draftName || post.draftName === draftName) &&
      !isBeingSent(post.key) &&
      !isOpen(getState(), post) &&
      (isUndelivered(post) || (post.stage === 'written' && !isFormTaken(getState(), post)));
    const post = unsent.all(selectViewerId(getState())).findLast(isWaiting);
    if (post) dispatch(offer(post));
    return () => post && hideMessageAbout(post.key);
  };

/** Forgets changes of posts that were deleted on another phone. */
const forgetDeleted = (): AppThunk<Promise<unknown>> => (_, getState) =>
  Promise.all(
    unsent.all(selectViewerId(getState())).map(async (post) => {
      const { stage, draft } = post;
      if (stage === 'written' && isOnServer(draft) && (await isDeleted(draft._id).catch(() => false)))
        unsent.forget(post);
    }),
  );

/** Continues with what was unfinished when the app was closed, at the last log-out, or before the log-in. */
export const resumePosts = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(takeOverVisitorsPost());
  await Promise.all([dispatch(finishPosts()), dispatch(forgetDeleted())]);
  // A message about an unsent comment appears only once, unlike this reminder, and must not be replaced by it.
  if (!flashStore.get()?.about) dispatch(offerUnsent());
};
