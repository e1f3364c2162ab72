import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { setFields, type Run, runOf, selectDraft, write } from './post/draft';
import { beginReview, discardReviewWithoutText } from './post/beginReview';
import { discard } from './post/discard';
import { resumeEdit } from './post/formDraft';
import { getCountryName } from './post/getCountryName';
import { keepDrafts } from './post/keepDrafts';
import { requireMember } from './post/requireMember';
import { offerUnsent, saveInBackground, sendInBackground } from './post/offerUnsent';
import { draftNameOf, type OutgoingPost } from './post/outgoingPost';
import type { PostRequest } from './post/sendPost';
import { showChallengeProgress } from './post/endPost';
import { unsent } from './post/unsent';

/*
 * What a member types is in a draft in the state. Their press on the button starts a run, which sends a copy of the
 * draft in the background: `post/sendPost.ts` sends new posts, `post/saveEdit.ts` sends edits. The phone stores the
 * post until the server has all of it (`post/unsent.ts`). After a failure, `post/finishPosts.ts` continues.
 */

type Sent = AppThunk<Promise<void> | false>;

/** What a form passes when its member presses the button. */
interface Submission {
  /** A post of any kind. */
  review: OutgoingPost;
  viewer: Partial<ViewerRecord>;
  token: string | null;
}

/** Stores a post as `sent`, with all that its draft holds. The caller then sends it. */
const storeAsSent =
  (owner: string, post: OutgoingPost): AppThunk<Run> =>
  (_, getState) => {
    const whole = { ...selectDraft(getState(), draftNameOf(post)), ...post };
    const run = runOf(owner, whole);
    unsent.markSent(run, whole);
    return run;
  };

interface NewPost extends Submission, Pick<PostRequest, 'language'> {
  /** The name of the country that the post belongs to, where its form knows it. */
  countryName?: string;
}

/** Sends a new post of any kind, not only a review, and tells its member if that fails. */
const continueToPostReview =
  ({ review: post, viewer, token, countryName, language }: NewPost): Sent =>
  (dispatch) => {
    const owner = viewer._id;
    if (!owner || !token) return false;
    const review = { ...post, ...(countryName && { country: countryName }) };
    const run = dispatch(storeAsSent(owner, review));
    return dispatch(sendInBackground(run, { review, language }));
  };

/**
 * Posts a dish or product review in the background. Returns false when nothing is sent: without a member, or if the
 * review is being sent or is on the server already.
 */
const postReview =
  ({ review, viewer, token }: Submission): Sent =>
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
  ({ review }: Pick<Submission, 'review'>): Sent =>
  (dispatch, getState) => {
    const { _id } = review;
    const owner = selectViewerId(getState());
    const draftName = draftNameOf(review);
    if (!_id || !owner || selectDraft(getState(), draftName).loading) return false;
    dispatch(setFields(draftName, { loading: true }));
    const run = dispatch(storeAsSent(owner, review));
    return dispatch(saveInBackground(run, { ...review, _id }));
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
