import type { ViewerRecord } from '@/state/records/user';
import { UPDATE_POST_FIELD } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { mediaActions } from './media/mediaDraft';
import { atRest, keyOf, type Run, selectDraft, write } from './post/draft';
import { beginReview, discard, giveUpReview } from './post/drafts';
import { resumeEdit } from './post/formDraft';
import { getCountryName } from './post/getCountryName';
import { keepReview } from './post/keep';
import { memberToPost } from './post/memberToPost';
import { offerUnsent, save, send } from './post/offers';
import { draftNameOf, type OutgoingPost } from './post/outgoingPost';
import type { PostRequest } from './post/sendPost';
import { showChallengeProgress } from './post/showChallengeProgress';
import { unsent } from './post/unsent';

type Sent = AppThunk<Promise<void> | false>;

interface Request {
  review: OutgoingPost;
  viewer: Partial<ViewerRecord>;
  token: string | null;
}

/** From here on the post is remembered until it is out: whatever happens to it, its member has it back. */
const setOut =
  (owner: string, post: OutgoingPost): AppThunk<Run> =>
  (_, getState) => {
    const draftName = draftNameOf(post);
    const draft = selectDraft(getState(), draftName);
    const key = keyOf(draftName, draft);
    unsent.put(owner, {
      ...unsent.get(owner, key),
      key,
      draftName,
      stage: 'sent',
      draft: atRest({ ...draft, ...post }),
    });
    return { owner, key, draftName };
  };

interface AnyRequest extends PostRequest {
  token: string | null;
  /** The name of the country that the post belongs to, where its form knows it. */
  countryName?: string;
}

/** Sends a post of any kind, and tells its member when it does not get out. */
const continueToPostReview =
  ({ token, countryName, ...request }: AnyRequest): Sent =>
  (dispatch) => {
    const owner = request.viewer._id;
    if (!owner || !token) return false;
    const review = { ...request.review, ...(countryName && { country: countryName }) };
    return dispatch(send(dispatch(setOut(owner, review)), { ...request, review }));
  };

/**
 * Posts a dish or product review in the background. It is false when nothing was sent: without a member, a second time,
 * or for a review that is there already.
 */
const postReview =
  ({ review, viewer, token }: Request): Sent =>
  (dispatch, getState) => {
    const draft = getState().reviews.post;
    const isCopy = review?.draftId === undefined || review.draftId === draft.draftId;
    if (!review || !viewer?._id || !token || !isCopy) return false;
    if ([review, draft].some(({ _id, loading, uploading }) => _id || loading || uploading)) return false;
    dispatch({ type: UPDATE_POST_FIELD, category: 'loading', value: true });
    return dispatch(continueToPostReview({ review, viewer, token }));
  };

/** Saves an edited post of any kind. It is false while a save is running. */
const updateReview =
  ({ review }: Pick<Request, 'review'>): Sent =>
  (dispatch, getState) => {
    const { _id } = review;
    const owner = selectViewerId(getState());
    const draftName = draftNameOf(review);
    if (!_id || !owner || selectDraft(getState(), draftName).loading) return false;
    dispatch(mediaActions(draftName).setField('loading', true));
    return dispatch(save(dispatch(setOut(owner, review)), { ...review, _id }));
  };

/** Writing, sending and changing posts, as the services index offers it. */
export const post = {
  beginReview,
  continueToPostReview,
  discard,
  getCountryName,
  giveUpReview,
  keepReview,
  memberToPost,
  offerUnsent,
  post: postReview,
  resumeEdit,
  showChallengeProgress,
  updateReview,
  write,
};
