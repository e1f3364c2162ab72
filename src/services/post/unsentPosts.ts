import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';
import { NavigationService } from '@/navigation/NavigationService';
import type { AppThunk, RootState } from '@/state/types';
import { selectViewer, selectViewerId } from '@/state/users/selectors';

import { hasPendingMedia } from '../media/mediaDraft';
import { change, fill } from './formDraft';
import { forms, isInFront } from './forms';
import { isEmpty, putAside } from './keepReview';
import type { DraftName, OutgoingPost, PostedPost } from './outgoingPost';
import { isRepost, keyOf, ownsDraft, type Run, selectDraft } from './run';
import { refreshEdit } from './refreshEdit';
import { saveEdit } from './saveEdit';
import { type Outcome, type PostRequest, sendPost } from './sendPost';
import { attachLate, settle } from './settle';
import { isBeingSent, unsent, type UnsentPost } from './unsent';

/** The member can finish everything that did not get out: a press on the message leads to it. */
const OFFER_MS = 5000;

function messageOf({ key, postId, draftName, draft }: UnsentPost): TextKey {
  if (postId) return 'post.unsent.photos';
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

/** Its form, when it is in front, says by itself what has gone wrong, and whoever is on the way to it needs no other. */
const isOpen = (state: RootState, { key, draftName }: UnsentPost): boolean =>
  isInFront(forms[draftName].route, ...forms[draftName].steps) &&
  keyOf(draftName, selectDraft(state, draftName)) === key;

const tellOutcome =
  ({ owner, key }: Run, outcome: Outcome): AppThunk =>
  (dispatch, getState) => {
    const post = unsent.get(owner, key);
    if (outcome !== 'published' && post && !isOpen(getState(), post)) dispatch(offer(owner, post));
  };

export const send =
  (run: Run, request: PostRequest): AppThunk<Promise<void>> =>
  async (dispatch) =>
    dispatch(tellOutcome(run, await dispatch(sendPost(run, request))));

export const save =
  (run: Run, post: PostedPost): AppThunk<Promise<void>> =>
  async (dispatch) =>
    dispatch(tellOutcome(run, await dispatch(saveEdit(run, post))));

/** Tries again with what was sent, whatever is written in its form by now. */
const resend =
  (owner: string, { key, draftName, draft, countryName }: UnsentPost): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const run = { owner, key, draftName };
    const { _id } = draft;
    if (_id) return dispatch(save(run, { ...draft, _id }));
    return dispatch(send(run, { review: draft, viewer: selectViewer(getState()), countryName }));
  };

/** The photos are on the server; the files from which they were made may be gone. */
const withUploadedFiles = ({ images = [], uploadedImages = {}, ...draft }: OutgoingPost): OutgoingPost => ({
  ...draft,
  uploadedImages,
  images: images.map((image) => {
    const { path, video } = uploadedImages[image.tempID ?? ''] ?? {};
    return path ? { ...image, path, video, image: undefined } : image;
  }),
});

/** Leads a post back to its form. An empty one that is in front takes it. */
const takeUp =
  ({ key, draftName, draft }: UnsentPost): AppThunk =>
  (dispatch, getState) => {
    const { form } = selectDraft(getState(), draftName);
    dispatch(fill(draftName, key, withUploadedFiles(draft)));
    if (form && isInFront(forms[draftName].route)) dispatch(change(draftName, { form }));
  };

/** Whether there is no room for a post in its form, because another one is written there or on its way. */
function isTaken(state: RootState, { key, draftName }: UnsentPost): boolean {
  const current = selectDraft(state, draftName);
  if (keyOf(draftName, current) === key) return false;
  const isWriting = isInFront(forms[draftName].route) && !(isEmpty(current) && !current._id);
  const isPublished = draftName === 'post' && current._id !== undefined;
  return isWriting || isPublished || hasPendingMedia(current);
}

function openForm(draftName: DraftName): void {
  if (draftName === 'post') {
    // Nobody answers questions about a review that is not out.
    NavigationService.close('RestaurantOptionals');
    NavigationService.close('BrandOptionals');
  }
  if (isInFront(forms[draftName].route)) return;
  if (draftName === 'post') {
    NavigationService.navigate({
      name: 'PostStack',
      params: { screen: 'ReviewHub', params: { returnToPreviousScreen: true } },
    });
  } else if (draftName === 'edit') NavigationService.navigate({ name: 'EditReviewStack' });
  else if (draftName === 'general') NavigationService.navigate({ name: 'GeneralPostStack' });
  else NavigationService.navigate({ name: 'SalesPostFormModal' });
}

/** Leads back to a post that did not get out, with all that belongs to it, or tries again where no form is free for it. */
const reopen =
  (owner: string, key: string): AppThunk =>
  (dispatch, getState) => {
    const post = unsent.get(owner, key);
    if (!post || isBeingSent(key) || selectViewerId(getState()) !== owner) return;
    const { postId, draftName } = post;
    if (postId) {
      void dispatch(attachLate(owner, post, postId)).then(() => dispatch(offerUnsent()));
      return;
    }
    if (isRepost(key) || isTaken(getState(), post)) {
      if (!post.isUnfinished) void dispatch(resend(owner, post));
      return;
    }
    if (keyOf(draftName, selectDraft(getState(), draftName)) !== key) {
      dispatch(putAside(owner, draftName));
      dispatch(takeUp(post));
      void dispatch(refreshEdit(draftName));
    }
    openForm(draftName);
  };

/**
 * For an edit that is opened from its post: changes that were not saved are there again, and those that are being saved
 * show as such.
 */
export const resumeEdit =
  (draftName: DraftName): AppThunk =>
  (dispatch, getState) => {
    void dispatch(refreshEdit(draftName));
    const owner = selectViewerId(getState());
    const key = keyOf(draftName, selectDraft(getState(), draftName));
    const post = unsent.get(owner, key);
    if (!owner || !post || post.removed || post.isDiscarded) return;
    dispatch(takeUp(post));
    dispatch(change(draftName, { loading: isBeingSent(key) }));
  };

/** For a new form that is empty: what was left unfinished in one like it, or did not get out, is there again. */
export const resumeUnfinished =
  (draftName: DraftName, isAlike: (draft: OutgoingPost) => boolean): AppThunk =>
  (dispatch, getState) => {
    const owner = selectViewerId(getState());
    const isWaiting = ({ key, draft, postId, isDiscarded }: UnsentPost) =>
      !draft._id && !postId && !isDiscarded && !isBeingSent(key) && isAlike(draft);
    const post = unsent.all(owner).findLast((one) => one.draftName === draftName && isWaiting(one));
    if (owner && post) dispatch(takeUp(post));
  };

/** Reminds a member of what they have not finished posting, if there is such a thing, and room to finish it. */
export const offerUnsent = (): AppThunk => (dispatch, getState) => {
  const owner = selectViewerId(getState());
  const isWaiting = (post: UnsentPost) =>
    !post.isDiscarded && !post.removed && !isBeingSent(post.key) && !isOpen(getState(), post);
  const isHeldBack = (post: UnsentPost) => post.isUnfinished && isTaken(getState(), post);
  const post = unsent.all(owner).findLast((one) => isWaiting(one) && !isHeldBack(one));
  if (owner && post) dispatch(offer(owner, post));
};

/** Takes up what the last run of the app, or the last log-in, has left half done. */
export const resumePosts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const owner = selectViewerId(getState());
  if (!owner) return;
  for (const post of unsent.all(owner)) {
    // Members are read again after every failure. What still stands in its form is finished, once, from there.
    const isWritten = ownsDraft(getState(), { owner, ...post });
    if (!isBeingSent(post.key) && !isWritten) await dispatch(settle(owner, post));
  }
  dispatch(offerUnsent());
};
