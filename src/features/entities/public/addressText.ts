import type { RestaurantRecord } from '@/state/records/restaurant';

/** Where a restaurant is, without its street. A city-state such as Singapore is named only once. */
export const addressText = (restaurant: Partial<RestaurantRecord>): string => {
  const { neighborhood, sublocality_level_1, locality, administrative_area_level_1, country } = restaurant;
  const city = locality === country ? undefined : locality;
  return [neighborhood, sublocality_level_1, city, administrative_area_level_1, country].filter(Boolean).join(', ');
};
