import { combineReducers } from '@reduxjs/toolkit';

import * as steps from '../suggestions';
import * as types from './actionTypes';

/** A hashtag that fits the one being typed. */
export interface HashtagSuggestion {
  _id: string;
  /** Without "#". */
  tag: string;
  /** How many posts carry it. */
  count: number;
}

export type HashtagsAction =
  | { type: typeof types.LOADING_HASHTAGS_COMMENT | typeof types.ERROR_FETCHING_HASHTAGS_COMMENT }
  | { type: typeof types.FETCHING_HASHTAGS_COMMENT; time: number }
  | { type: typeof types.RECEIVED_HASHTAGS_COMMENT; data: HashtagSuggestion[]; query: string; time: number };

function comment(state = steps.noSuggestions<HashtagSuggestion>(), action: HashtagsAction): typeof state {
  switch (action.type) {
    case types.LOADING_HASHTAGS_COMMENT:
      return steps.lookupPlanned(state);
    case types.FETCHING_HASHTAGS_COMMENT:
      return steps.lookupStarted(state, action);
    case types.RECEIVED_HASHTAGS_COMMENT:
      return steps.lookupAnswered(state, action);
    case types.ERROR_FETCHING_HASHTAGS_COMMENT:
      return steps.lookupFailed(state);
    default:
      return state;
  }
}

/** Hashtags that fit the one being typed in a listing. For posts, reviews and comments they are in `state.mentions`. */
export const hashtagsReducer = combineReducers({ comment });
