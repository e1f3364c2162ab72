/*
 * Turns actions into the state of one feed. The steps in `feedList` do the work, and this reducer
 * just picks the step and hands it the right part of the action. An unknown action returns the
 * same state object, so nothing that depends on it has to update.
 */
import { LOG_OUT } from '../auth/actionTypes';
import type { FeedList } from '../shapes';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import * as steps from './feedList';

/** Posts of those whom the viewer follows. */
export function feed(state: FeedList = steps.emptyFeed, action: ReviewsAction): FeedList {
  switch (action.type) {
    case types.FETCHING_REVIEWS_FEED_INITIAL:
      return steps.firstPageRequested(state);
    case types.FETCHING_REVIEWS_FEED_OLDER:
      return steps.nextPageRequested(state);
    case types.RECEIVED_REVIEWS_FEED_INITIAL:
      // `omitted` comes in with the first page alone; older pages read it from the state.
      return steps.firstPageReceived(state, action.data, action.omitted);
    case types.RECEIVED_REVIEWS_FEED_OLDER:
      return steps.nextPageReceived(state, action.data);
    case types.ERROR_FETCHING_REVIEWS_FEED_INITIAL:
    case types.ERROR_FETCHING_REVIEWS_FEED_OLDER:
      return steps.pageFailed(state);
    case types.CLEAR_FOLLOWING_FEED_NEWLY_POSTED_REVIEWS:
      // Only `itemsNewlyPosted` is cleared: its posts stay in the feed.
      return steps.newPostsJoined(state);
    case types.POST_REVIEW_COMPLETE:
    case types.UPLOAD_REVIEW_COMPLETE:
      return steps.withNewPost(state, action.data);
    case types.UPLOADED_LISTING:
      // Unlike a new post, a listing goes straight into `items`, so a new first page drops it
      // unless the page contains it.
      return steps.withNewListing(state, action.createdReview);
    case types.DELETED_REVIEW:
      return steps.withoutReview(state, action.reviewID);
    case LOG_OUT:
      return steps.emptyFeed;
    default:
      return state;
  }
}
