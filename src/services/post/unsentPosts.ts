import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';
import { NavigationService } from '@/navigation/NavigationService';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewer, selectViewerId } from '@/state/users/selectors';

import { hasPendingMedia, mediaActions } from '../media/mediaDraft';
import { isRefused } from './failure';
import { forms, isInFront } from './forms';
import { attachImages, deleteImages } from './images';
import type { DraftName, OutgoingPost, PostedPost } from './outgoingPost';
import { deletePosted, findPosted } from './publish';
import { atRest, isRepost, keyOf, ownsDraft, type Run, selectDraft } from './run';
import { saveEdit } from './saveEdit';
import { type Outcome, type PostRequest, sendPost } from './sendPost';
import { isBeingSent, unsent, type UnsentPost, whileSending } from './unsent';

/** The member can finish everything that did not get out: a press on the message leads to it. */
const OFFER_MS = 10_000;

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

/** Its own form, when it is in front, says by itself what has gone wrong. */
const tellOutcome =
  (run: Run, outcome: Outcome): AppThunk =>
  (dispatch, getState) => {
    const post = unsent.get(run.owner, run.key);
    const isShown = outcome === 'failed' && isInFront(forms[run.draftName].route) && ownsDraft(getState(), run);
    if (outcome !== 'published' && post && !isShown) dispatch(offer(run.owner, post));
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
    const run = { owner, key, draftName, draftId: draft.draftId };
    const { _id } = draft;
    if (_id) return dispatch(save(run, { ...draft, _id }));
    return dispatch(send(run, { review: draft, viewer: selectViewer(getState()), countryName }));
  };

/** Gives a post the photos that it could not get at first. */
const attachLate =
  (owner: string, { key, draft }: UnsentPost, _id: string): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    whileSending(key, async () => {
      const { images, attached } = attachImages({ ...draft, _id });
      try {
        await attached;
      } catch (error) {
        // The post may have been deleted meanwhile.
        if (isRefused(error)) unsent.drop(owner, key);
        return;
      }
      unsent.drop(owner, key);
      if (selectReview(getState(), _id)) dispatch({ type: UPDATED_REVIEWS, _id, value: { images } });
      showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('post.success.repost') });
    });

/** The photos are on the server; the files from which they were made may be gone. */
const withUploadedFiles = ({ images = [], uploadedImages = {}, ...draft }: OutgoingPost): OutgoingPost => ({
  ...draft,
  uploadedImages,
  images: images.map((image) => {
    const { path, video } = uploadedImages[image.tempID ?? ''] ?? {};
    return path ? { ...image, path, video, image: undefined } : image;
  }),
});

const fill =
  ({ draftName, draft }: UnsentPost): AppThunk =>
  (dispatch) => {
    const { setField } = mediaActions(draftName);
    const { draftId, ...content } = withUploadedFiles(draft);
    dispatch(forms[draftName].clear);
    for (const [field, value] of Object.entries(content)) dispatch(setField(field, value));
    // An edited post is known by its id.
    if (!draft._id) dispatch(setField('draftId', draftId));
  };

/** What is being written there waits until it is offered itself. */
export const putAside =
  (owner: string, draftName: DraftName): AppThunk =>
  (_, getState) => {
    const draft = selectDraft(getState(), draftName);
    const key = keyOf(draftName, draft);
    if (isBeingSent(key) || !(draft.images?.length || draft.text)) return;
    unsent.change(owner, key, { draftName, draft: { ...draft, ...atRest } });
  };

function openForm(draftName: DraftName): void {
  if (draftName === 'post') {
    // Nobody answers questions about a review that is not out.
    NavigationService.close('RestaurantOptionals');
    NavigationService.close('BrandOptionals');
  }
  if (isInFront(forms[draftName].route)) return;
  if (draftName === 'post') {
    NavigationService.navigate({ name: 'PostStack', params: { screen: 'ReviewHub', params: { returnToPreviousScreen: true } } });
  } else if (draftName === 'edit') NavigationService.navigate({ name: 'EditReviewStack' });
  else if (draftName === 'general') NavigationService.navigate({ name: 'GeneralPostStack' });
  else NavigationService.navigate({ name: 'SalesPostFormModal' });
}

/** Leads back to a post that did not get out, with all that belongs to it, or tries again where no form is free for it. */
const reopen =
  (owner: string, key: string): AppThunk =>
  (dispatch, getState) => {
    const post = unsent.get(owner, key);
    if (!post || isBeingSent(key)) return;
    const { postId, draftName } = post;
    if (postId) {
      void dispatch(attachLate(owner, post, postId));
      return;
    }
    const current = selectDraft(getState(), draftName);
    const isThere = keyOf(draftName, current) === key;
    const isPublished = draftName === 'post' && Boolean(current._id);
    const isTaken = isInFront(forms[draftName].route) || hasPendingMedia(current) || isPublished;
    if (isRepost(key) || (!isThere && isTaken)) {
      void dispatch(resend(owner, post));
      return;
    }
    if (!isThere) {
      dispatch(putAside(owner, draftName));
      dispatch(fill(post));
    }
    openForm(draftName);
  };

/** Reminds a member of what they have not finished posting, if there is such a thing. */
export const offerUnsent = (): AppThunk => (dispatch, getState) => {
  const owner = selectViewerId(getState());
  const post = unsent.all(owner).findLast(({ key, isDiscarded, removed }) => !isDiscarded && !removed && !isBeingSent(key));
  if (owner && post) dispatch(offer(owner, post));
};

/** Finds out what became of a post whose last request got no answer, and ends what can be ended without its member. */
const settle =
  (owner: string, post: UnsentPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { key, asked, isDiscarded, removed } = post;
    try {
      if (removed) {
        await deleteImages(removed);
        unsent.drop(owner, key);
        return;
      }
      const postId = post.postId ?? (asked && (await findPosted(owner, asked)));
      if (postId && isDiscarded) await deletePosted(postId);
      else if (postId) {
        unsent.change(owner, key, { postId, asked: undefined });
        await dispatch(attachLate(owner, post, postId));
        return;
      }
      if (isDiscarded || isRepost(key)) unsent.drop(owner, key);
    } catch {
      // There is no line: the next start asks again.
    }
  };

/** Takes up what the last run of the app, or the last log-in, has left half done. */
export const resumePosts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const owner = selectViewerId(getState());
  if (!owner) return;
  for (const post of unsent.all(owner)) {
    if (!isBeingSent(post.key)) await dispatch(settle(owner, post));
  }
  dispatch(offerUnsent());
};

/** Forgets a post that its member has discarded, also where it has reached the server without their knowledge. */
export const forget =
  (owner: string, key: string): AppThunk =>
  (dispatch) => {
    const post = unsent.get(owner, key);
    if (!post?.asked) {
      unsent.drop(owner, key);
      return;
    }
    unsent.change(owner, key, { isDiscarded: true });
    void dispatch(settle(owner, { ...post, isDiscarded: true }));
  };
