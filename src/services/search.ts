import { forgetRequests, Overtaken } from '@/api/newest';
import { type QueryValue, toQuery } from '@/api/query';
import { config } from '@/app/config';
import * as hashtagTypes from '@/state/hashtags/actionTypes';
import * as searchTypes from '@/state/search/actionTypes';
import type { AppThunk } from '@/state/types';
import {
  ERROR_FETCHING_USERS_COMMENT,
  FETCHING_USERS_COMMENT,
  LOADING_USERS_COMMENT,
  RECEIVED_USERS_COMMENT,
} from '@/state/users/actionTypes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { getList, read } from './read';

type Fields = Record<string, QueryValue>;

interface CategorySearch {
  type: 'hashtags' | 'users';
  /** Users are only looked up for comments. */
  subtype: 'comment' | 'searchInitial' | 'searchMore';
  query: Fields & { text: string };
  /** Sent after `query`. */
  filters?: Fields;
  /** When it was asked for, in ms. */
  time: number;
  newSearch?: boolean;
  skip?: number;
  limit?: number;
  isRecentSearch?: boolean;
}

const users = {
  fetching: FETCHING_USERS_COMMENT,
  received: RECEIVED_USERS_COMMENT,
  error: ERROR_FETCHING_USERS_COMMENT,
} as const;

const hashtags = {
  comment: {
    fetching: hashtagTypes.FETCHING_HASHTAGS_COMMENT,
    received: hashtagTypes.RECEIVED_HASHTAGS_COMMENT,
    error: hashtagTypes.ERROR_FETCHING_HASHTAGS_COMMENT,
  },
  searchInitial: {
    fetching: searchTypes.FETCHING_HASHTAGS_SEARCH_INITIAL,
    received: searchTypes.RECEIVED_HASHTAGS_SEARCH_INITIAL,
    error: searchTypes.ERROR_FETCHING_HASHTAGS_SEARCH_INITIAL,
  },
  searchMore: {
    fetching: searchTypes.FETCHING_HASHTAGS_SEARCH_MORE,
    received: searchTypes.RECEIVED_HASHTAGS_SEARCH_MORE,
    error: searchTypes.ERROR_FETCHING_HASHTAGS_SEARCH_MORE,
  },
} as const;

/** One list for the whole app: only one word is being typed at a time. */
const suggestions = 'search.comment';

/** Drops the running request for suggestions: the typed word has changed, or nobody is typing any more. */
export const forgetSuggestions = (): void => forgetRequests(suggestions);

/** Searches for hashtags or members. Only the newest search of each list counts. */
export const categorySearch =
  (request: CategorySearch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { type, subtype, query, filters, time, newSearch, skip, limit, isRecentSearch } = request;
    const steps = type === 'users' ? users : hashtags[subtype];

    dispatch({ type: steps.fetching, time });
    dispatch({ type: searchTypes.SEARCH_STARTING, option: type });
    const fields = {
      ...query,
      ...filters,
      ...(skip !== undefined && { skip }),
      ...(limit !== undefined && { limit }),
    };
    // The state accepts only the answer to its newest search, which it knows by its time. So every search has a
    // question of its own: the answer to an earlier one, even for the same word, does not count for it.
    const [error, data] = await dispatch(
      read({
        of: subtype === 'comment' ? suggestions : `search.${type}`,
        question: String(time),
        // The type of the rows depends on the list.
        ask: () => getList<never[]>(`${config.api[type]}?${toQuery(fields)}`),
        show: (rows) => dispatch({ type: steps.received, data: rows, query: query.text.trim(), time }),
      }),
    );
    if (error instanceof Overtaken) return;
    if (!data) {
      dispatch({ type: steps.error });
      return;
    }
    dispatch({ type: searchTypes.SEARCH_COMPLETE, option: type });
    void sendEvent({
      event: EVENT_NAMES.search.submitSearch,
      data: {
        search_type: type,
        query: query.text,
        ...(filters?.category && { category: filters.category }),
        is_new_search: newSearch,
        is_recent_search: isRecentSearch,
        total_results_fetched: (skip ?? 0) + data.length,
      },
    });
  };

/** The search with the names of its actions, as the services index offers them. */
export const search = {
  categorySearch,
  ...searchTypes,
  ...hashtagTypes,
  LOADING_USERS_COMMENT,
  FETCHING_USERS_COMMENT,
  RECEIVED_USERS_COMMENT,
  ERROR_FETCHING_USERS_COMMENT,
};
