/*
 * Builds the request for restaurants around a position and hands it to fetchList together with the
 * actions for its start, its answer and its failure.
 */
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { RestaurantRecord } from '@/state/records/restaurant';
import {
  ERROR_FETCHING_RESTAURANTS_POST,
  FETCHING_RESTAURANTS_POST,
  RECEIVED_RESTAURANTS_POST,
} from '@/state/restaurants/actionTypes';

import { fetchList } from './fetchList';

interface Position {
  latitude?: number | null;
  longitude?: number | null;
}

/** Restaurants near the viewer that a new review can be about. */
export const fetchRestaurantsForNewPost = ({ latitude, longitude }: Position) => {
  // The coordinates go on as they are, even if null or missing. As skip is fixed at 0 and limit at
  // 20, there is no second page.
  const near = { query: 'nearMePost', latitude, longitude, radius: 250 };
  return fetchList<RestaurantRecord[]>({
    path: `${config.api.restaurants}?${toQuery({ ...near, skip: 0, limit: 20, platform: device.os })}`,
    list: 'restaurants.post',
    fetching: { type: FETCHING_RESTAURANTS_POST },
    received: (data) => ({ type: RECEIVED_RESTAURANTS_POST, data }),
    failed: { type: ERROR_FETCHING_RESTAURANTS_POST },
  });
};
