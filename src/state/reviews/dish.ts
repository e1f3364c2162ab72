/*
 * Keeps the reviews of different dishes in separate lists by choosing, for each action, the step
 * of entityReviews that carries it out. The step receives the whole action, because its _id names
 * the dish. Log-out returns to the empty table, and an action of another kind gives back the same
 * state object.
 */
import { LOG_OUT } from '../auth/actionTypes';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import * as steps from './entityReviews';

const noLists: steps.ReviewsByEntity = {};

/** Reviews of each dish that was opened. */
export function dish(state = noLists, action: ReviewsAction): steps.ReviewsByEntity {
  switch (action.type) {
    case types.FETCHING_REVIEWS_DISH_INITIAL:
      return steps.firstPageRequested(state, action);
    case types.FETCHING_REVIEWS_DISH_MORE:
      return steps.nextPageRequested(state, action);
    case types.RECEIVED_REVIEWS_DISH_INITIAL:
      return steps.firstPageReceived(state, action);
    case types.RECEIVED_REVIEWS_DISH_MORE:
      return steps.nextPageReceived(state, action);
    // Both failures take the same step, whichever page was requested.
    case types.ERROR_FETCHING_REVIEWS_DISH_INITIAL:
    case types.ERROR_FETCHING_REVIEWS_DISH_MORE:
      return steps.pageFailed(state, action);
    case LOG_OUT:
      return noLists;
    default:
      return state;
  }
}
