import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { readItem, setItem } from '@/app/storage';
import type { ReviewRecord } from '@/state/records/review';
import * as types from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { fetchList } from '../fetchList';
import { getList } from '../read';
import { clientInfo } from './clientInfo';

interface FeedRequest {
  /** "country" or "following". */
  feedType: string;
  skip?: number;
  isFetchInitial?: boolean;
  /** Only for the country feed. Empty for posts from anywhere. */
  countryCode?: string;
  /** Clears the list, which still has the posts of another country. */
  isOtherCountry?: boolean;
  latitude?: number | null;
  longitude?: number | null;
  /** "Not in": the ids that the first page has left out. Further pages leave them out, too. */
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

const PAGE_SIZE = 10;

const omitKey = 'reviewsToOmitNextSession';

const newest = (ids: string[]): string => ids.slice(-config.numberOfReviewsToCache).join(',');

/** Reads which posts the first page has to omit, since they were seen last time: their ids, joined by ",". */
export const getReviewsToOmitFromAsyncStorage = (): AppThunk<string> => () => {
  const stored = readItem(omitKey);
  if (stored === undefined) void setItem(omitKey, '');
  return newest(stored?.split(',') ?? []);
};

/** Notes that posts were seen: the feed omits them when it next starts again. Only the newest are remembered. */
export const omitNextTime =
  (ids: string[]): AppThunk =>
  (dispatch) => {
    const before = dispatch(getReviewsToOmitFromAsyncStorage()).split(',').filter(Boolean);
    void setItem(omitKey, newest([...new Set([...before, ...ids])]));
  };

/** One page of the following feed or of the country feed. */
export const fetchFeedTabReviews =
  (request: FeedRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { feedType, skip = 0, isFetchInitial, countryCode, isOtherCountry, latitude, longitude } = request;
    const isCountry = feedType === config.feedTypes.country;
    const pathWithout = (nin?: string) => {
      const query = toQuery({
        types: 'dish,product,general,sales',
        skip: isFetchInitial ? 0 : skip,
        limit: PAGE_SIZE,
        sort: 'score',
        ascending: false,
        lean: true,
        ...clientInfo,
        ...(nin && { nin }),
        ...(isCountry && { images: true, countryCode, addZorvelaPost: true, latitude, longitude }),
      });
      return isCountry ? `${config.api.reviews}query/${query}` : `${config.api.users}feed/${query}`;
    };

    const nin = isFetchInitial ? dispatch(getReviewsToOmitFromAsyncStorage()) : request.nin;
    let omitted = nin;
    const ask = async () => {
      omitted = nin;
      const page = await getList<ReviewRecord[]>(pathWithout(nin));
      if (!isFetchInitial || !nin || page.length > 0) return page;
      // There is nothing new, so the feed begins with posts that were seen already.
      omitted = '';
      return getList<ReviewRecord[]>(pathWithout());
    };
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
    await dispatch(
      fetchList<ReviewRecord[]>({
        path: pathWithout(nin),
        ask,
        list: isCountry ? 'reviews.country' : 'reviews.feed',
        fetching: { type: steps.fetching, isOtherCountry },
        received: (data) => ({ type: steps.received, data, omitted }),
        failed: { type: steps.error },
        onReceived: isFetchInitial ? undefined : trackNextPage,
      }),
    );
  };
