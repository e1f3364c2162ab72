import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { getList, read } from '@/services/read';
import type { BrandRecord } from '@/state/records/brand';
import type { CollectionRecord } from '@/state/records/collection';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { UserRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';

/** The page size of lists of members. */
export const USER_FETCH_LIMIT = 10;

/**
 * Makes a function that fetches a page of members. `read` also notes in `state.follows` which of them the viewer
 * follows.
 */
const memberListFetcher =
  (list: 'followers' | 'following') =>
  (userID: string, skip = 0, limit = USER_FETCH_LIMIT): AppThunk<Promise<UserRecord[]>> =>
  async (dispatch) => {
    if (!userID) return [];
    const path = `${config.api.v2.users}/${pathSegment(userID)}/${list}?skip=${skip}&limit=${limit}`;
    const [error, rows] = await dispatch(read({ of: 'users', ask: () => getList<UserRecord[]>(path) }));
    if (!rows) throw error;
    return rows;
  };

export const getFollowers = memberListFetcher('followers');
export const getFollowing = memberListFetcher('following');

/** The page size of the other lists, enough for most members. An address has room for some 300 ids. */
export const FOLLOWED_PAGE_SIZE = 200;

async function fetchRows<Row>(path: string, ids: readonly string[]): Promise<Row[]> {
  const { data } = await http.get<Row[]>(`${path}=${ids.map(encodeURIComponent).join(',')}`);
  return data;
}

export const getFollowedCollections = (ids: readonly string[]) =>
  fetchRows<CollectionRecord>(`${config.api.collections}/follow?collections`, ids);

export const getFollowedBrands = (ids: readonly string[]) =>
  fetchRows<BrandRecord>(`${config.api.brands}follow?brands`, ids);

export const getFollowedRestaurants = (ids: readonly string[]) =>
  fetchRows<RestaurantRecord>(`${config.api.restaurants}follow?restaurants`, ids);
