import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { RestaurantRecord } from '@/state/records/restaurant';

import { fetchList } from './fetchList';

interface Position {
  latitude?: number | null;
  longitude?: number | null;
}

/** Places near the viewer that a new review can be about. */
export const fetchRestaurantsForNewPost = ({ latitude, longitude }: Position) => {
  const near = { query: 'nearMePost', latitude, longitude, radius: 250 };
  return fetchList<RestaurantRecord[]>({
    path: `${config.api.restaurants}?${toQuery({ ...near, skip: 0, limit: 20, platform: device.os })}`,
    list: 'restaurants.post',
    stem: 'RESTAURANTS_POST',
    read: (data) => ({ data }),
  });
};
