import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';

import { fetchData } from './fetchData';

/** Fetches a restaurant with everything that its own page shows. */
export const fetchRestaurant = (_id: string) =>
  fetchData({
    path: () => `${config.api.restaurants}${pathSegment(_id)}?platform=${device.os}`,
    type: 'restaurants',
    subtype: 'single',
    _id,
  });
