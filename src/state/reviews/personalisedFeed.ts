import { LOG_OUT } from '../auth/actionTypes';
import type { ReviewRecord } from '../records/review';
import type { FeedList } from '../shapes';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import * as steps from './feedList';

/** After a refresh, the list holds only what is new in the next page, or stays as it is if nothing is new. */
function refreshed(feed: FeedList, page: ReviewRecord[]): FeedList {
  const next = steps.nextPageReceived(feed, page);
  const newIds = next.items.slice(feed.items.length);
  return newIds.length > 0 ? { ...next, items: newIds } : next;
}

/** The feed that the server puts together for the viewer. Even if its first page is not full, there may be more. */
export function personalisedFeed(state: FeedList = steps.emptyFeed, action: ReviewsAction): FeedList {
  switch (action.type) {
    case types.FETCHING_REVIEWS_PERSONALISED_FEED_INITIAL:
      return steps.firstPageRequested(state);
    case types.FETCHING_REVIEWS_PERSONALISED_FEED_OLDER:
      return steps.nextPageRequested(state);
    case types.RECEIVED_REVIEWS_PERSONALISED_FEED_INITIAL:
      return { ...steps.firstPageReceived(state, action.data), hasMore: action.data.length > 0 };
    case types.RECEIVED_REVIEWS_PERSONALISED_FEED_OLDER:
      return action.isRefresh ? refreshed(state, action.data) : steps.nextPageReceived(state, action.data);
    case types.ERROR_FETCHING_REVIEWS_PERSONALISED_FEED_INITIAL:
    case types.ERROR_FETCHING_REVIEWS_PERSONALISED_FEED_OLDER:
      return steps.pageFailed(state);
    case types.CLEAR_FOLLOWING_PERSONALISED_FEED_NEWLY_POSTED_REVIEWS:
      // Only `itemsNewlyPosted` is cleared: its posts stay in the feed.
      return steps.newPostsJoined(state);
    case types.POST_REVIEW_COMPLETE:
    case types.UPLOAD_REVIEW_COMPLETE:
      return steps.withNewPost(state, action.data);
    case types.UPLOADED_LISTING:
      return steps.withNewListing(state, action.createdReview);
    case types.DELETED_REVIEW:
      return steps.withoutReview(state, action.reviewID);
    case LOG_OUT:
      return steps.emptyFeed;
    default:
      return state;
  }
}
