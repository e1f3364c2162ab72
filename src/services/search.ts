import { http } from '@/api/http';
import { startRequest } from '@/api/newest';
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

type Fields = Record<string, QueryValue>;

interface CategorySearch {
  type: 'hashtags' | 'users';
  /** Users are only looked up for comments. */
  subtype: 'comment' | 'searchInitial' | 'searchMore';
  query: Fields & { text: string };
  /** Sent behind `query`. */
  filters?: Fields;
  /** When it was asked for, in ms. */
  time: number;
  newSearch?: boolean;
  skip?: number;
  limit?: number;
  isRecentSearch?: boolean;
}

/** What stands behind "FETCHING_" and the like in the names of the actions. */
const stems = { comment: 'COMMENT', searchInitial: 'SEARCH_INITIAL', searchMore: 'SEARCH_MORE' };

/** Looks hashtags or members up by a text. Only the newest lookup of a list is heard. */
export const categorySearch =
  (request: CategorySearch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { type, subtype, query, filters, time, newSearch, skip, limit, isRecentSearch } = request;
    const stem = `${type.toUpperCase()}_${stems[subtype]}`;
    const isNewest = startRequest(`search.${type}.${subtype === 'comment' ? 'comment' : 'search'}`);

    dispatch({ type: `FETCHING_${stem}`, time });
    dispatch({ type: searchTypes.SEARCH_STARTING, option: type });
    try {
      const fields = {
        ...query,
        ...filters,
        ...(skip !== undefined && { skip }),
        ...(limit !== undefined && { limit }),
      };
      const { data } = await http.get(`${config.api[type]}?${toQuery(fields)}`);
      if (!isNewest()) return;
      if (!Array.isArray(data)) throw new Error('The answer is no list');
      dispatch({ type: `RECEIVED_${stem}`, data, query: query.text.trim(), time });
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
    } catch {
      if (isNewest()) dispatch({ type: `ERROR_FETCHING_${stem}` });
    }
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
