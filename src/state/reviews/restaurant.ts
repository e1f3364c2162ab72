/*
 * Holds the review ids of one restaurant and the state of their request. Each action handled here
 * starts from `noReviews`, not from the previous state, so a failed request leaves an empty list.
 */
import { LOG_OUT } from '../auth/actionTypes';
import { idsOf } from '../records/pagedIds';
import type { IdList } from '../shapes';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';

const noReviews: IdList = { isLoading: false, items: [], error: false };

/** Reviews of a single restaurant: the one for which they were requested last. */
export function restaurant(state: IdList = noReviews, action: ReviewsAction): IdList {
  switch (action.type) {
    case types.FETCHING_REVIEWS_RESTAURANT:
      // The earlier ids go at once, so another restaurant's reviews do not show during loading.
      return { ...noReviews, isLoading: true };
    case types.RECEIVED_REVIEWS_RESTAURANT:
      return { ...noReviews, items: idsOf(action.data) };
    case types.ERROR_FETCHING_REVIEWS_RESTAURANT:
      return { ...noReviews, error: true };
    case LOG_OUT:
      return noReviews;
    default:
      return state;
  }
}
