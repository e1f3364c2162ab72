/*
 * Follows a hashtag search from its start to an answer or an error. Every step copies the state,
 * so `top` and `limit` keep their initial values throughout.
 */
import type { HashtagRecord } from '../records/hashtag';
import * as types from './actionTypes';

export type TagsAction =
  | { type: typeof types.FETCHING_TAGS_SEARCH | typeof types.ERROR_FETCHING_TAGS_SEARCH }
  | { type: typeof types.RECEIVED_TAGS_SEARCH; data: HashtagRecord[] };

interface TagsState {
  isLoading: boolean;
  error: boolean;
  search: HashtagRecord[];
  top: HashtagRecord[];
  limit: number;
}

const initialState: TagsState = { isLoading: false, error: false, search: [], top: [], limit: 5 };

/** Hashtags that a search has found. */
export function tagsReducer(state = initialState, action: TagsAction): TagsState {
  switch (action.type) {
    case types.FETCHING_TAGS_SEARCH:
      // The previous results stay in `search` until new ones replace them.
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_TAGS_SEARCH:
      return { ...state, isLoading: false, error: false, search: action.data };
    case types.ERROR_FETCHING_TAGS_SEARCH:
      // A failure also keeps the earlier results, so `error` can be true while `search` is filled.
      return { ...state, isLoading: false, error: true };
    default:
      return state;
  }
}
