import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import * as types from '@/state/dishes/actionTypes';
import type { DishRecord } from '@/state/records/dish';
import type { AppThunk, FetchResult } from '@/state/types';

import { fetchData } from './fetchData';
import { fetchList } from './fetchList';
import { fetchPhotos, firstPhotos, type PhotoPage } from './fetchPhotos';

export const fetchDishImages = (page: PhotoPage) => fetchPhotos('dish', page);

/** The dish, and then the first of its photos. */
export const fetchOne =
  (_id?: string): AppThunk<Promise<FetchResult<DishRecord>>> =>
  async (dispatch) => {
    if (!_id) return [null, null];
    const path = () => `${config.api.dishes}${pathSegment(_id)}?platform=${device.os}`;
    const result = await dispatch(fetchData({ path, type: 'dish', subtype: 'single', _id }));
    const [, dish] = result;
    if (dish?._id) void dispatch(fetchDishImages(firstPhotos(dish._id)));
    return result;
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

const firstPage = {
  fetching: types.FETCHING_DISHES_POST_INITIAL,
  received: types.RECEIVED_DISHES_POST_INITIAL,
  error: types.ERROR_FETCHING_DISHES_POST_INITIAL,
} as const;

const nextPage = {
  fetching: types.FETCHING_DISHES_POST_MORE,
  received: types.RECEIVED_DISHES_POST_MORE,
  error: types.ERROR_FETCHING_DISHES_POST_MORE,
} as const;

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
  const steps = initial ? firstPage : nextPage;
  return fetchList<DishRecord[]>({
    path: `${config.api.dishes}query/${parameters}`,
    list: 'dishes.post',
    fetching: { type: steps.fetching },
    received: (data) => ({ type: steps.received, data, _id: restaurantID }),
    failed: { type: steps.error },
  });
};

/** Everything about dishes, as the services index offers it. */
export const dishes = { fetchDishImages, fetchOne, fetchPostDishes };
