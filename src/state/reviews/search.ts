/*
 * Follows the request for a hashtag's total: the request sets the tag, the reply fills in the
 * total, and a failure keeps both. Logging out, or a focus action with an empty value, resets
 * everything.
 */
import { LOG_OUT } from '../auth/actionTypes';
import { SEARCH_FOCUS } from '../search/actionTypes';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';

/** How many posts carry the hashtag that was searched for. */
interface TagSummary {
  tag: string;
  isLoading: boolean;
  total: number;
  error: boolean;
}

const noSearch: TagSummary = { tag: '', isLoading: false, total: 0, error: false };

export function search(state = noSearch, action: ReviewsAction): TagSummary {
  switch (action.type) {
    case types.FETCHING_REVIEWS_TAGS_SEARCH:
      // An action without a tag keeps the earlier one. The old total also stays until the reply
      // replaces it.
      return { ...state, tag: action.tag ?? state.tag, isLoading: true, error: false };
    case types.RECEIVED_REVIEWS_TAGS_SEARCH:
      return { ...state, total: action.data.total, isLoading: false, error: false };
    case types.ERROR_FETCHING_REVIEWS_TAGS_SEARCH:
      return { ...state, isLoading: false, error: true };
    case SEARCH_FOCUS:
      return action.value ? state : noSearch;
    case LOG_OUT:
      return noSearch;
    default:
      return state;
  }
}
