import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import type { ReviewRecord } from '@/state/records/review';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { getIdentifiers } from '@/tracking/signals';

import { fetchList } from '../fetchList';

export const trackFetchPersonalisedFeed = ({ fetch_type }: { fetch_type: 'initial' | 'fetch_more' }): void =>
  void sendEvent({
    event: EVENT_NAMES.feed.fetchFeed,
    data: { feed_type: config.feedTypes.personalised, fetch_type },
  });

/** One page of the feed that the server mixes; visitors are told apart by their installation. */
export const fetchPersonalisedFeedItems =
  ({ page = 1, isRefresh = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isFirst = page === 1;
    const stem = `REVIEWS_PERSONALISED_FEED_${isFirst ? 'INITIAL' : 'OLDER'}`;
    const { userId, uniqueId } = getIdentifiers();
    if (!uniqueId) {
      dispatch({ type: `FETCHING_${stem}` });
      dispatch({ type: `ERROR_FETCHING_${stem}` });
      return;
    }
    await dispatch(
      fetchList<ReviewRecord[]>({
        path: `${config.api.v2.feed.personalised}?${toQuery({ page, ...(!userId && { uniqueId }) })}`,
        list: 'reviews.personalisedFeed',
        stem,
        read: (data) => ({ data, isRefresh }),
        onReceived: () => trackFetchPersonalisedFeed({ fetch_type: isFirst ? 'initial' : 'fetch_more' }),
      }),
    );
  };
