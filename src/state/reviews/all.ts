import { isSame } from '@/app/utils/changedFields';

import { LOG_OUT } from '../auth/actionTypes';
import { withId, withoutId } from '../records/idSet';
import type { CommentRecord, ReviewRecord } from '../records/review';
import type { TypedTag } from '../typedTag';
import { UPDATED_USERNAME, UPLOADED_AVATAR } from '../users/actionTypes';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import { type RecordTable, withEntries } from './recordTable';
import { renameInReview } from './rename';

/** What the app itself adds to a review; `TypedTag` is the tag that is being typed in a comment on it. */
interface AppFields extends Partial<TypedTag> {
  /** The state of a request for this review alone. */
  isLoading?: boolean;
  error?: boolean;
  deleting?: { isLoading: boolean; error: boolean };
}

export type ReviewEntry = Partial<ReviewRecord> & AppFields;

/** Every review and post that the app has seen; a deleted one leaves null behind. */
export type ReviewTable = RecordTable<ReviewEntry | null>;

const noReviews: ReviewTable = withEntries({}, []);

const withReview = (all: ReviewTable, id: string, review: ReviewEntry | null): ReviewTable =>
  withEntries(all, [[id, review]]);

const patched = (all: ReviewTable, id: string, patch: ReviewEntry): ReviewTable =>
  withReview(all, id, { ...all[id], ...patch });

/**
 * Takes over what the server says, except for `deleting`, which only the app knows. If nothing is new, the object stays
 * the same, so that its cards do not render again.
 */
function received(all: ReviewTable, review: ReviewRecord): ReviewEntry {
  const known = all[review._id];
  const next = { ...review, deleting: known?.deleting };
  return known && isSame(known, next) ? known : next;
}

/** Counts the viewer's like only once, however often it is reported. */
function liked(all: ReviewTable, id: string, isLiked: boolean): ReviewTable {
  const { isLiked: wasLiked = false, likesCount = 0 } = all[id] ?? {};
  return patched(all, id, { isLiked, likesCount: Math.max(0, likesCount + Number(isLiked) - Number(wasLiked)) });
}

interface CommentIds {
  reviewID: string;
  commentID: string;
}

/** Changes a comment, if it and its review are known. */
function withComment(
  all: ReviewTable,
  { reviewID, commentID }: CommentIds,
  change: (comment: CommentRecord) => Partial<CommentRecord>,
): ReviewTable {
  const { comments } = all[reviewID] ?? {};
  if (!comments?.some(({ _id }) => _id === commentID)) return all;
  return patched(all, reviewID, {
    comments: comments.map((comment) => (comment._id === commentID ? { ...comment, ...change(comment) } : comment)),
  });
}

/** Applies a change to every review. Returns the same table if none of them is different afterwards. */
function mapped(all: ReviewTable, change: (review: ReviewEntry) => ReviewEntry): ReviewTable {
  const changed: [string, ReviewEntry][] = [];
  for (const [id, review] of Object.entries(all)) {
    const next = review && change(review);
    if (next && next !== review) changed.push([id, next]);
  }
  return changed.length > 0 ? withEntries(all, changed) : all;
}

export function all(state: ReviewTable = noReviews, action: ReviewsAction): ReviewTable {
  switch (action.type) {
    case types.RECEIVED_REVIEWS_FEED_INITIAL:
    case types.RECEIVED_REVIEWS_FEED_OLDER:
    case types.RECEIVED_REVIEWS_COUNTRY_INITIAL:
    case types.RECEIVED_REVIEWS_COUNTRY_OLDER:
    case types.RECEIVED_REVIEWS_PERSONALISED_FEED_INITIAL:
    case types.RECEIVED_REVIEWS_PERSONALISED_FEED_OLDER:
    case types.RECEIVED_REVIEWS_DISH_INITIAL:
    case types.RECEIVED_REVIEWS_DISH_MORE:
    case types.RECEIVED_REVIEWS_PRODUCT_INITIAL:
    case types.RECEIVED_REVIEWS_PRODUCT_MORE:
    case types.RECEIVED_REVIEWS_RESTAURANT:
    case types.RECEIVED_REVIEWS_TAGS_INITIAL:
    case types.RECEIVED_REVIEWS_TAGS_MORE:
    case types.RECEIVED_REVIEWS_USER_INITIAL:
    case types.RECEIVED_REVIEWS_USER_NEWER:
    case types.RECEIVED_REVIEWS_USER_OLDER:
      if (action.data.length === 0) return state;
      return withEntries(
        state,
        action.data.map((review) => [review._id, received(state, review)]),
      );

    case types.FETCHING_REVIEW:
      return patched(state, action._id, { isLoading: true, error: false });
    case types.RECEIVED_REVIEW:
    case types.POST_REVIEW_COMPLETE:
    case types.UPLOAD_REVIEW_COMPLETE:
      return withReview(state, action.data._id, { ...received(state, action.data), isLoading: false, error: false });
    case types.ERROR_FETCHING_REVIEW:
      return patched(state, action._id, { isLoading: false, error: true });
    case types.UPDATED_REVIEWS:
      // Without a value, the review was deleted.
      return action.value ? patched(state, action._id, action.value) : withReview(state, action._id, null);
    case types.UPDATE_LISTING_POST_STATUS: {
      const { review } = action;
      // A copy, because the sender may keep its `sales` object.
      return withReview(state, review._id, { ...review, sales: review.sales && { ...review.sales } });
    }

    case types.LIKING_REVIEW:
      return liked(state, action.reviewID, true);
    case types.UNLIKING_REVIEW:
      return liked(state, action.reviewID, false);

    case types.DELETING_REVIEW:
      return patched(state, action.reviewID, { deleting: { isLoading: true, error: false } });
    case types.DELETED_REVIEW:
      return withReview(state, action.reviewID, null);
    case types.ERROR_DELETING_REVIEW:
      return patched(state, action.reviewID, { deleting: { isLoading: false, error: true } });

    case types.LIKING_REVIEW_COMMENT:
      return withComment(state, action, ({ likes }) => ({ likes: withId(likes, action.viewerID) }));
    case types.UNLIKING_REVIEW_COMMENT:
      return withComment(state, action, ({ likes }) => ({ likes: withoutId(likes, action.viewerID) }));
    case types.DELETING_COMMENT:
      return withComment(state, action, () => ({ status: 'deleted' }));
    case types.UNDELETING_COMMENT:
      return withComment(state, action, () => ({ status: 'active' }));

    case UPLOADED_AVATAR:
      return mapped(state, (review) =>
        review.user?._id === action.viewerID ? { ...review, user: { ...review.user, avatar: action.avatar } } : review,
      );
    case UPDATED_USERNAME:
      return mapped(state, (review) => renameInReview(review, action));
    case LOG_OUT:
      return noReviews;
    default:
      return state;
  }
}
