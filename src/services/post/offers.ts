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
import { isLacking, unsent, type UnsentPost } from './unsent';

/** The member can finish everything that did not get out: a press on the message leads to it. */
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

/** What has not arrived is offered again, and looked for meanwhile. Its open form says by itself what has gone wrong. */
const offerLack =
  (run: Run): AppThunk =>
  (dispatch, getState) => {
    dispatch(freeEdit(run));
    const post = unsent.get(run.owner, run.key);
    if (!post || !isLacking(post)) return;
    if (!isOpen(getState(), post)) dispatch(offer(post));
    dispatch(settleLater());
  };

export const send =
  (run: Run, request: PostRequest): AppThunk<Promise<void>> =>
  async (dispatch) =>
    dispatch(offerLack(await dispatch(sendPost(run, request))));

export const save =
  (run: Run, post: PostedPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(saveEdit(run, post));
    dispatch(offerLack(run));
  };

/** Whether there is no room for a post in its form, because another one is written there or on its way. */
function isTaken(state: RootState, post: UnsentPost): boolean {
  const { draftName } = post;
  const current = selectDraft(state, draftName);
  const isEmptyForm = isEmpty(current) && !current._id;
  return !ownsDraft(state, post) && !isEmptyForm && isOpen(state, { draftName, key: keyOf(draftName, current) });
}

/** Leads back to a post that did not get out, with all that belongs to it, or tries again where no form is free for it. */
const reopen =
  ({ owner, key }: Run): AppThunk =>
  (dispatch, getState) => {
    const post = unsent.get(owner, key);
    // The message may stand there longer than what it is about.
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

/** Reminds a member of what they have not finished posting, if there is such a thing, and room to finish it. */
export const offerUnsent = (): AppThunk => (dispatch, getState) => {
  const waits = (post: UnsentPost): boolean =>
    !isBeingSent(post.key) &&
    !isOpen(getState(), post) &&
    (isLacking(post) || (post.stage === 'written' && !isTaken(getState(), post)));
  const post = unsent.all(selectViewerId(getState())).findLast(waits);
  if (post) dispatch(offer(post));
};

/** Nobody can finish changes of a post that was deleted on another phone. */
const forgetDeleted = (): AppThunk<Promise<unknown>> => (_, getState) =>
  Promise.all(
    unsent.all(selectViewerId(getState())).map(async (post) => {
      const { stage, draft } = post;
      if (stage === 'written' && isPosted(draft) && (await isDeleted(draft._id).catch(() => false))) unsent.end(post);
    }),
  );

/** Takes up what the last run of the app, or the last log-in, has left half done. */
export const resumePosts = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.all([dispatch(settlePosts()), dispatch(forgetDeleted())]);
  dispatch(offerUnsent());
};
