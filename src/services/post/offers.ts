import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';
import { NavigationService } from '@/navigation/NavigationService';
import type { AppThunk, RootState } from '@/state/types';
import { selectViewer, selectViewerId } from '@/state/users/selectors';

import { hasPendingMedia } from '../media/mediaDraft';
import { isInForm } from '../openForms';
import { isRepost, ownsDraft, type Run, selectDraft } from './draft';
import { takeUp } from './formDraft';
import { forms, isInFront } from './forms';
import { isEmpty, keepDraft } from './keep';
import type { PostedPost } from './outgoingPost';
import { refreshEdit } from './refreshEdit';
import { saveEdit } from './saveEdit';
import { isBeingSent } from '../sending';
import { type PostRequest, sendPost } from './sendPost';
import { attachLate, settle } from './settle';
import { unsent, type UnsentPost } from './unsent';

/** The member can finish everything that did not get out: a press on the message leads to it. */
const OFFER_MS = 5000;

function messageOf({ key, stage, draftName, draft }: UnsentPost): TextKey {
  if (stage === 'published') return 'post.unsent.photos';
  if (isRepost(key)) return 'repost.error';
  if (draft._id) return 'post.unsent.openChanges';
  return draftName === 'post' ? 'post.unsent.openReview' : 'post.unsent.openPost';
}

const offer =
  (owner: string, post: UnsentPost): AppThunk =>
  (dispatch) =>
    showFlashMessage({
      duration: OFFER_MS,
      backgroundColor: COLORS.hint,
      message: i18n.t(messageOf(post)),
      onPress: () => dispatch(reopen(owner, post.key)),
    });

/** Its member has done all that they had to, and the server lacks something. */
const isLacking = ({ stage }: UnsentPost): boolean => stage === 'sent' || stage === 'published';

/** Its form says by itself what has gone wrong, and whoever is on the way to it needs no other. */
const isOpen = (state: RootState, post: UnsentPost): boolean =>
  isInForm(post.key) ||
  (isInFront(forms[post.draftName].route, ...forms[post.draftName].steps) && ownsDraft(state, post));

/** What was sent or saved is offered again, should something of it not have arrived. */
const thenOffer =
  ({ owner, key }: Run, work: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(work);
    const post = unsent.get(owner, key);
    if (post && isLacking(post) && !isOpen(getState(), post)) dispatch(offer(owner, post));
  };

export const send = (run: Run, request: PostRequest) => thenOffer(run, sendPost(run, request));
export const save = (run: Run, post: PostedPost) => thenOffer(run, saveEdit(run, post));

/** Tries again with what was sent, whatever is written in its form by now. */
const resend =
  (owner: string, { key, draftName, draft }: UnsentPost): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const run = { owner, key, draftName };
    const { _id } = draft;
    if (_id) return dispatch(save(run, { ...draft, _id }));
    return dispatch(send(run, { review: draft, viewer: selectViewer(getState()) }));
  };

/** Whether there is no room for a post in its form, because another one is written there or on its way. */
function isTaken(state: RootState, post: UnsentPost): boolean {
  if (ownsDraft(state, post)) return false;
  const { draftName } = post;
  const current = selectDraft(state, draftName);
  const isWriting = isInFront(forms[draftName].route) && !(isEmpty(current) && !current._id);
  const isPublished = draftName === 'post' && current._id !== undefined;
  return isWriting || isPublished || hasPendingMedia(current);
}

/** Leads back to a post that did not get out, with all that belongs to it, or tries again where no form is free for it. */
const reopen =
  (owner: string, key: string): AppThunk =>
  (dispatch, getState) => {
    const post = unsent.get(owner, key);
    if (!post || isBeingSent(key) || selectViewerId(getState()) !== owner) return;
    const { stage, draftName } = post;
    // The message may stand there longer than what it is about.
    if (stage === 'saved' || stage === 'discarded' || isInForm(key)) return;
    if (stage === 'published') {
      void dispatch(attachLate(owner, post)).then(() => dispatch(offerUnsent()));
      return;
    }
    if (isRepost(key) || isTaken(getState(), post)) {
      if (stage === 'sent') void dispatch(resend(owner, post));
      return;
    }
    if (!ownsDraft(getState(), post)) {
      dispatch(keepDraft(owner, draftName));
      dispatch(takeUp(post));
      void dispatch(refreshEdit(draftName));
    }
    // Nobody answers questions about a review that is not out.
    if (draftName === 'post')
      for (const name of ['RestaurantOptionals', 'BrandOptionals'] as const) NavigationService.close(name);
    if (!isInFront(forms[draftName].route)) forms[draftName].open();
  };

/** Reminds a member of what they have not finished posting, if there is such a thing, and room to finish it. */
export const offerUnsent = (): AppThunk => (dispatch, getState) => {
  const owner = selectViewerId(getState());
  const waits = (post: UnsentPost): boolean => {
    if (isBeingSent(post.key) || isOpen(getState(), post)) return false;
    return isLacking(post) || (post.stage === 'written' && !isTaken(getState(), post));
  };
  const post = unsent.all(owner).findLast(waits);
  if (owner && post) dispatch(offer(owner, post));
};

/** Takes up what the last run of the app, or the last log-in, has left half done. */
export const resumePosts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const owner = selectViewerId(getState());
  if (!owner) return;
  for (const post of unsent.all(owner)) {
    // Members are read again after every failure. What still stands in its form is finished, once, from there.
    const standsInForm = isInForm(post.key) || ownsDraft(getState(), post);
    if (!isBeingSent(post.key) && !standsInForm) await dispatch(settle(owner, post.key));
  }
  dispatch(offerUnsent());
};
