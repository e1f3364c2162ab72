/*
 * Fetches the personalised feed page by page and reports each fetch to the analytics. The
 * identifiers are loaded first if need be, because they decide whether the query carries the
 * installation's id. Then fetchList makes the request and dispatches the actions of the first or
 * of a further page.
 */
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import type { ReviewRecord } from '@/state/records/review';
import * as types from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { getIdentifiers, initializeSignals } from '@/tracking/signals';

import { fetchList } from '../fetchList';

export const trackFetchPersonalisedFeed = ({ fetch_type }: { fetch_type: 'initial' | 'fetch_more' }): void =>
  void sendEvent({
    event: EVENT_NAMES.feed.fetchFeed,
    data: { feed_type: config.feedTypes.personalised, fetch_type },
  });

const firstPage = {
  fetching: types.FETCHING_REVIEWS_PERSONALISED_FEED_INITIAL,
  received: types.RECEIVED_REVIEWS_PERSONALISED_FEED_INITIAL,
  error: types.ERROR_FETCHING_REVIEWS_PERSONALISED_FEED_INITIAL,
} as const;

const nextPage = {
  fetching: types.FETCHING_REVIEWS_PERSONALISED_FEED_OLDER,
  received: types.RECEIVED_REVIEWS_PERSONALISED_FEED_OLDER,
  error: types.ERROR_FETCHING_REVIEWS_PERSONALISED_FEED_OLDER,
} as const;

/** One page of the feed that the server chooses for somebody. It knows visitors by their installation. */
export const fetchPersonalisedFeedItems =
  ({ page = 1, isRefresh = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isFirst = page === 1;
    // Only the page number decides here: page 2 with isRefresh still uses the actions for older
    // posts.
    const steps = isFirst ? firstPage : nextPage;
    // The first page may be requested before the app has loaded its identifiers.
    if (!getIdentifiers().uniqueId) await initializeSignals();
    // They are read again, as the wait above may just have loaded them. The uniqueId is sent only
    // if there is no userId.
    const { userId, uniqueId } = getIdentifiers();
    await dispatch(
      fetchList<ReviewRecord[]>({
        path: `${config.api.v2.feed.personalised}?${toQuery({ page, ...(!userId && { uniqueId }) })}`,
        list: 'reviews.personalisedFeed',
        fetching: { type: steps.fetching },
        // The flag goes along with the data so that the state can replace the list instead of
        // adding to it.
        received: (data) => ({ type: steps.received, data, isRefresh }),
        failed: { type: steps.error },
        // Handed over as a callback, so the event belongs to a page that has arrived, not to each
        // attempt.
        onReceived: () => trackFetchPersonalisedFeed({ fetch_type: isFirst ? 'initial' : 'fetch_more' }),
      }),
    );
  };
