import { combineReducers } from '@reduxjs/toolkit';

import type { SuggestionList } from '../shapes';
import * as types from './actionTypes';

/** A hashtag that fits the one being typed. */
export interface HashtagSuggestion {
  _id: string;
  tag: string;
  count: number;
}

export type HashtagsAction =
  | { type: typeof types.LOADING_HASHTAGS_COMMENT | typeof types.ERROR_FETCHING_HASHTAGS_COMMENT }
  | { type: typeof types.FETCHING_HASHTAGS_COMMENT; time: number }
  | { type: typeof types.RECEIVED_HASHTAGS_COMMENT; data: HashtagSuggestion[]; query: string; time: number };

type Suggestions = SuggestionList<HashtagSuggestion>;

const noSuggestions = (): Suggestions => ({
  isLoading: false,
  items: [],
  fetched: false,
  error: false,
  time: Date.now(),
});

/** `time` is that of the newest lookup; an answer to an older one does not count. */
function comment(state: Suggestions = noSuggestions(), action: HashtagsAction): Suggestions {
  switch (action.type) {
    case types.LOADING_HASHTAGS_COMMENT:
      return { ...state, isLoading: true, items: [], fetched: false };
    case types.FETCHING_HASHTAGS_COMMENT:
      return { ...state, isLoading: true, fetched: false, error: false, time: action.time };
    case types.RECEIVED_HASHTAGS_COMMENT: {
      if (action.time < (state.time ?? 0)) return { ...state, isLoading: true, fetched: false, error: false };
      return { ...state, isLoading: false, fetched: true, error: false, items: action.data };
    }
    case types.ERROR_FETCHING_HASHTAGS_COMMENT:
      return { ...state, isLoading: false, error: true };
    default:
      return state;
  }
}

export const hashtagsReducer = combineReducers({ comment });
