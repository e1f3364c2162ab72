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

async function rowsAt<Row>(path: string): Promise<Row[]> {
  const { data } = await http.get<Row[]>(path);
  return data;
}

/** What these say of the viewer's follows counts everywhere then. */
const members =
  (list: 'followers' | 'following') =>
  (userID: string, skip = 0, limit = USER_FETCH_LIMIT): AppThunk<Promise<UserRecord[]>> =>
  async (dispatch) => {
    if (!userID) return [];
    const path = `${config.api.v2.users}/${pathSegment(userID)}/${list}?skip=${skip}&limit=${limit}`;
    const [error, rows] = await dispatch(read({ of: 'users', ask: () => getList<UserRecord[]>(path) }));
    if (!rows) throw error;
    return rows;
  };

export const getFollowers = members('followers');
export const getFollowing = members('following');

/** Nothing is asked for a member who follows none. */
const withIds = async <Row>(path: string, ids: readonly string[] = []): Promise<Row[]> =>
  ids.length > 0 ? rowsAt(`${path}=${ids.map(encodeURIComponent).join(',')}`) : [];

export const getFollowedCollections = (ids?: readonly string[]) =>
  withIds<CollectionRecord>(`${config.api.collections}/follow?collections`, ids);

export const getFollowedBrands = (ids?: readonly string[]) =>
  withIds<BrandRecord>(`${config.api.brands}follow?brands`, ids);

export const getFollowedRestaurants = (ids?: readonly string[]) =>
  withIds<RestaurantRecord>(`${config.api.restaurants}follow?restaurants`, ids);
