import { combineReducers } from '@reduxjs/toolkit';

import { sentLength } from '@/platform/nulls';

import type { HashtagRecord } from '../records/hashtag';
import type { SuggestionList } from '../shapes';
import * as types from './actionTypes';

/** `time`: when the request was started, in ms. */
export type SearchAction =
  | { type: typeof types.SEARCH_STARTING | typeof types.SEARCH_COMPLETE; option: string }
  | {
      type: typeof types.FETCHING_HASHTAGS_SEARCH_INITIAL | typeof types.FETCHING_HASHTAGS_SEARCH_MORE;
      time: number;
    }
  | {
      type: typeof types.RECEIVED_HASHTAGS_SEARCH_INITIAL | typeof types.RECEIVED_HASHTAGS_SEARCH_MORE;
      data: HashtagRecord[];
      query: string;
      time: number;
    }
  | {
      type: typeof types.ERROR_FETCHING_HASHTAGS_SEARCH_INITIAL | typeof types.ERROR_FETCHING_HASHTAGS_SEARCH_MORE;
    };

type Flags = Record<string, boolean>;

interface SearchState {
  query: string;
  option: string;
  /** By kind of record. */
  searching: Flags;
  searched: Flags;
}

const noFlags: Flags = {
  articles: false,
  brands: false,
  collections: false,
  products: false,
  users: false,
  hashtags: false,
};

const noSearch: SearchState = { query: '', option: 'articles', searching: noFlags, searched: noFlags };

function search(state = noSearch, action: SearchAction): SearchState {
  const mark = (option: string, isSearching: boolean): SearchState => ({
    ...state,
    searching: { ...state.searching, [option]: isSearching },
    searched: { ...state.searched, [option]: !isSearching },
  });
  switch (action.type) {
    case types.SEARCH_STARTING:
      return mark(action.option, true);
    case types.SEARCH_COMPLETE:
      return mark(action.option, false);
    default:
      return state;
  }
}

interface HashtagSearch extends SuggestionList<HashtagRecord> {
  skip: number;
  limit: number;
  hasMore: boolean;
  /** The text whose results are shown. */
  lastQuery: string;
}

const noResults = (): HashtagSearch => ({
  isLoading: false,
  items: [],
  fetched: false,
  error: false,
  time: Date.now(),
  skip: 0,
  limit: 20,
  hasMore: true,
  lastQuery: '',
});

function hashtags(state = noResults(), action: SearchAction): HashtagSearch {
  switch (action.type) {
    case types.FETCHING_HASHTAGS_SEARCH_INITIAL:
      return { ...state, isLoading: true, fetched: false, error: false, time: action.time };
    case types.FETCHING_HASHTAGS_SEARCH_MORE:
      return { ...state, isLoading: true, time: action.time };
    case types.RECEIVED_HASHTAGS_SEARCH_INITIAL: {
      const { data, query, time } = action;
      if (time < state.time) return state;
      const ended = { isLoading: false, fetched: true, error: false, lastQuery: query };
      return { ...state, ...ended, items: data, skip: state.limit, hasMore: sentLength(data) === state.limit };
    }
    case types.RECEIVED_HASHTAGS_SEARCH_MORE: {
      const { data, time } = action;
      if (time < state.time) return state;
      return {
        ...state,
        isLoading: false,
        items: [...state.items, ...data],
        skip: state.skip + state.limit,
        hasMore: sentLength(data) === state.limit,
      };
    }
    case types.ERROR_FETCHING_HASHTAGS_SEARCH_INITIAL:
    case types.ERROR_FETCHING_HASHTAGS_SEARCH_MORE:
      return { ...state, isLoading: false, error: true, lastQuery: '' };
    default:
      return state;
  }
}

export const searchReducer = combineReducers({ search, hashtags });
