/*
 * Reads restaurants and brands by their ids. Both answers go through `inOrderOf`, so the rows
 * follow the ids, and an id without a record gives no row.
 */
import { http } from '@/api/http';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import type { BrandRecord } from '@/state/records/brand';
import type { RestaurantRecord } from '@/state/records/restaurant';

import { inOrderOf } from './inOrderOf';

export const POKED_PAGE_SIZE = 10;

export async function getRestaurants(ids: readonly string[]): Promise<RestaurantRecord[]> {
  // Each id is encoded by itself, which keeps the commas between them readable as separators.
  const { data } = await http.get(`${config.api.restaurants}query/in=${ids.map(encodeURIComponent).join(',')}`);
  return inOrderOf(ids, data);
}

export async function getBrands(ids: readonly string[]): Promise<BrandRecord[]> {
  const { data } = await http.get(`${config.api.brands}?${toQuery({ in: ids.join() })}`);
  return inOrderOf(ids, data);
}
