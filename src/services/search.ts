import { Overtaken } from '@/api/newest';
import { type QueryValue, toQuery } from '@/api/query';
import { config } from '@/app/config';
import * as searchTypes from '@/state/search/actionTypes';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { getList, read } from './read';

type Fields = Record<string, QueryValue>;

interface CategorySearch {
  type: 'hashtags';
  subtype: keyof typeof steps;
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

const steps = {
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

/** Looks hashtags up by a text. Only the newest lookup is heard. */
export const categorySearch =
  (request: CategorySearch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { type, subtype, query, filters, time, newSearch, skip, limit, isRecentSearch } = request;
    const { fetching, received, error: failed } = steps[subtype];

    dispatch({ type: fetching, time });
    dispatch({ type: searchTypes.SEARCH_STARTING, option: type });
    const fields = {
      ...query,
      ...filters,
      ...(skip !== undefined && { skip }),
      ...(limit !== undefined && { limit }),
    };
    // The state knows its newest lookup by the time, so an older one cannot stand in for it.
    const [error, data] = await dispatch(
      read({
        of: `search.${type}`,
        question: String(time),
        // Each list knows what its rows are.
        ask: () => getList<never[]>(`${config.api[type]}?${toQuery(fields)}`),
        show: (rows) => dispatch({ type: received, data: rows, query: query.text.trim(), time }),
      }),
    );
    if (error instanceof Overtaken) return;
    if (!data) {
      dispatch({ type: failed });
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
};
