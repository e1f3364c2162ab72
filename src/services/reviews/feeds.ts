import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { getItem, setItem } from '@/app/storage';
import type { ReviewRecord } from '@/state/records/review';
import * as types from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { fetchList } from '../fetchList';
import { client } from './client';

interface FeedRequest {
  /** "country" or "following". */
  feedType: string;
  skip?: number;
  isFetchInitial?: boolean;
  /** Of the country feed; empty for anywhere. */
  countryCode?: string;
  /** Nothing of the country before stays. */
  isOtherCountry?: boolean;
  latitude?: number | null;
  longitude?: number | null;
  /** The ids of seen posts, which a further page leaves out as well. */
  nin?: string;
}

const countryFeed = {
  first: {
    fetching: types.FETCHING_REVIEWS_COUNTRY_INITIAL,
    received: types.RECEIVED_REVIEWS_COUNTRY_INITIAL,
    error: types.ERROR_FETCHING_REVIEWS_COUNTRY_INITIAL,
  },
  next: {
    fetching: types.FETCHING_REVIEWS_COUNTRY_OLDER,
    received: types.RECEIVED_REVIEWS_COUNTRY_OLDER,
    error: types.ERROR_FETCHING_REVIEWS_COUNTRY_OLDER,
  },
} as const;

const followingFeed = {
  first: {
    fetching: types.FETCHING_REVIEWS_FEED_INITIAL,
    received: types.RECEIVED_REVIEWS_FEED_INITIAL,
    error: types.ERROR_FETCHING_REVIEWS_FEED_INITIAL,
  },
  next: {
    fetching: types.FETCHING_REVIEWS_FEED_OLDER,
    received: types.RECEIVED_REVIEWS_FEED_OLDER,
    error: types.ERROR_FETCHING_REVIEWS_FEED_OLDER,
  },
} as const;

const omitKey = 'reviewsToOmitNextSession';

/** The ids of the posts that were seen last time, joined by ",". */
export const getReviewsToOmitFromAsyncStorage = (): AppThunk<Promise<string>> => async () => {
  const stored = await getItem(omitKey);
  if (stored) return stored.split(',').slice(-config.numberOfReviewsToCache).join(',');
  await setItem(omitKey, '');
  return '';
};

/** One page of the following feed or of the country feed. It is done as soon as the page is asked for. */
export const fetchFeedTabReviews =
  (request: FeedRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { feedType, skip = 0, isFetchInitial, countryCode, isOtherCountry, latitude, longitude } = request;
    const isCountry = feedType === config.feedTypes.country;
    const nin = isFetchInitial ? await dispatch(getReviewsToOmitFromAsyncStorage()) : request.nin;
    const query = toQuery({
      types: 'dish,product,general,sales',
      skip: isFetchInitial ? 0 : skip,
      limit: 10,
      sort: 'score',
      ascending: false,
      lean: true,
      ...client,
      ...(nin && { nin }),
      ...(isCountry && { images: true, countryCode, addZorvelaPost: true, latitude, longitude }),
    });
    const trackNextPage = () =>
      void sendEvent({
        event: EVENT_NAMES.feed.fetchFeed,
        data: {
          feed_type: feedType,
          fetch_type: 'fetch_more',
          ...(isCountry && { country_code: countryCode }),
        },
      });

    const steps = (isCountry ? countryFeed : followingFeed)[isFetchInitial ? 'first' : 'next'];
    void dispatch(
      fetchList<ReviewRecord[]>({
        path: isCountry ? `${config.api.reviews}query/${query}` : `${config.api.users}feed/${query}`,
        list: isCountry ? 'reviews.country' : 'reviews.feed',
        fetching: { type: steps.fetching, isOtherCountry },
        received: (data) => ({ type: steps.received, data }),
        failed: { type: steps.error },
        onReceived: isFetchInitial ? undefined : trackNextPage,
      }),
    );
  };
