import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { DishRecord } from '@/state/records/dish';
import type { AppThunk } from '@/state/types';

import { fetchList } from './fetchList';
import { fetchPhotos, firstPhotos, type PhotoPage } from './fetchPhotos';
import { fetchRecord } from './fetchRecord';

export const fetchDishImages = (page: PhotoPage) => fetchPhotos('dish', page);

/** The dish, and then the first of its photos. */
export const fetchOne =
  (_id?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!_id) return;
    const [, dish] = await dispatch(fetchRecord<DishRecord>('dish', config.api.dishes, _id));
    if (dish) void dispatch(fetchDishImages(firstPhotos(dish._id)));
  };

interface DishSearch {
  restaurantID: string;
  skip?: number;
  limit: number;
  /** Starts the list anew. */
  initial?: boolean;
  /** What was typed. */
  query?: string;
}

/** The dishes of a restaurant that a new review can be about. */
export const fetchPostDishes = ({ restaurantID, skip, limit, initial, query = '' }: DishSearch) => {
  const parameters = toQuery({
    type: 'redux',
    restaurant: restaurantID,
    platform: device.os,
    skip: initial ? 0 : skip,
    limit,
    sort: 'name',
    ascending: true,
    dishNames: query,
  });
  return fetchList<DishRecord[]>({
    path: `${config.api.dishes}query/${parameters}`,
    list: 'dishes.post',
    stem: `DISHES_POST_${initial ? 'INITIAL' : 'MORE'}`,
    read: (data) => ({ data, _id: restaurantID }),
  });
};

/** Everything about dishes, as the services index offers it. */
export const dishes = { fetchDishImages, fetchOne, fetchPostDishes };
