import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { setFields, type Run, runOf, selectDraft, write } from './post/draft';
import { beginReview, discardReviewWithoutText } from './post/beginReview';
import { discard } from './post/discard';
import { resumeEdit } from './post/formDraft';
import { getCountryName } from './post/getCountryName';
import { keepDrafts } from './post/keep';
import { requireMember } from './post/requireMember';
import { offerUnsent, save, send } from './post/offers';
import { draftNameOf, type OutgoingPost } from './post/outgoingPost';
import type { PostRequest } from './post/sendPost';
import { showChallengeProgress } from './post/showChallengeProgress';
import { unsent } from './post/unsent';

/*
 * What a member types is in a draft in the state. Their press on the button starts a run: the post is sent in the
 * background with its own copy of the draft, a new one by `post/sendPost.ts`, and an edit by `post/saveEdit.ts`. Until
 * the server has all of it, the phone stores it (`post/unsent.ts`), and `post/finishPosts.ts` continues after a
 * failure.
 */

type Sent = AppThunk<Promise<void> | false>;

interface Request {
  review: OutgoingPost;
  viewer: Partial<ViewerRecord>;
  token: string | null;
}

/** Begins to send a post: stores it as `sent`, with all that its draft holds. */
const startRun =
  (owner: string, post: OutgoingPost): AppThunk<Run> =>
  (_, getState) => {
    const whole = { ...selectDraft(getState(), draftNameOf(post)), ...post };
    const run = runOf(owner, whole);
    unsent.markSent(run, whole);
    return run;
  };

interface AnyRequest extends Request, PostRequest {
  /** The name of the country that the post belongs to, where its form knows it. */
  countryName?: string;
}

/** Sends a post of any kind, and tells its member if that fails. */
const continueToPostReview =
  ({ review: post, viewer, token, countryName, language }: AnyRequest): Sent =>
  (dispatch) => {
    const owner = viewer._id;
    if (!owner || !token) return false;
    const review = { ...post, ...(countryName && { country: countryName }) };
    return dispatch(send(dispatch(startRun(owner, review)), { review, language }));
  };

/**
 * Posts a dish or product review in the background. Returns false when nothing is sent: without a member, or if the
 * review is being sent or is on the server already.
 */
const postReview =
  ({ review, viewer, token }: Request): Sent =>
  (dispatch, getState) => {
    const draft = getState().reviews.post;
    const isCurrentDraft = review?.draftId === undefined || review.draftId === draft.draftId;
    if (!review || !viewer?._id || !token || !isCurrentDraft) return false;
    if ([review, draft].some(({ _id, loading, uploading }) => _id || loading || uploading)) return false;
    dispatch(setFields('post', { loading: true }));
    return dispatch(continueToPostReview({ review, viewer, token }));
  };

/** Saves an edited post of any kind. Returns false while a save is running. */
const updateReview =
  ({ review }: Pick<Request, 'review'>): Sent =>
  (dispatch, getState) => {
    const { _id } = review;
    const owner = selectViewerId(getState());
    const draftName = draftNameOf(review);
    if (!_id || !owner || selectDraft(getState(), draftName).loading) return false;
    dispatch(setFields(draftName, { loading: true }));
    return dispatch(save(dispatch(startRun(owner, review)), { ...review, _id }));
  };

/** Writing, sending and changing posts, as the services index offers it. */
export const post = {
  beginReview,
  continueToPostReview,
  discard,
  getCountryName,
  discardReviewWithoutText,
  keepDrafts,
  requireMember,
  offerUnsent,
  post: postReview,
  resumeEdit,
  showChallengeProgress,
  updateReview,
  write,
};
