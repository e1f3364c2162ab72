import type { MentionSuggestion } from '../records/mentionSuggestion';
import * as types from './actionTypes';

export type MentionsAction =
  | { type: typeof types.FETCHING_MENTIONS | typeof types.CLEAR_MENTIONS }
  | { type: typeof types.RECEIVED_MENTIONS; payload: MentionSuggestion[] }
  | { type: typeof types.ERROR_FETCHING_MENTIONS; payload: unknown };

interface MentionsState {
  suggestions: MentionSuggestion[];
  /** Like `error`, it stays until the suggestions are cleared. */
  hasError: boolean;
  isLoading: boolean;
  error: unknown;
}

const initialState: MentionsState = { suggestions: [], hasError: false, isLoading: false, error: null };

/** Hashtags that fit the one being typed in a post, review or comment. */
export function mentionsReducer(state = initialState, action: MentionsAction): MentionsState {
  switch (action.type) {
    case types.FETCHING_MENTIONS:
      return { ...state, isLoading: true, suggestions: [] };
    case types.RECEIVED_MENTIONS:
      return { ...state, isLoading: false, suggestions: action.payload };
    case types.ERROR_FETCHING_MENTIONS:
      return { ...state, isLoading: false, hasError: true, error: action.payload };
    case types.CLEAR_MENTIONS:
      return initialState;
    default:
      return state;
  }
}
