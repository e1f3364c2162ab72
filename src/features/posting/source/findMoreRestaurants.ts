import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { countriesObj } from '@/state/countries';
import type { RestaurantRecord } from '@/state/records/restaurant';

interface Search {
  query: string;
  countryCode: string;
  /** The restaurants that are listed already, by their ids at the maps service. */
  knownPlaces: readonly (string | undefined)[];
}

/** Gets the record of a restaurant that the maps service has found. The server adds it if it is new. */
async function checkPlace(id: string): Promise<RestaurantRecord> {
  const { data } = await http.get<RestaurantRecord>(config.api.google.check + pathSegment(id));
  if (!data?._id) throw new Error('The answer is no restaurant');
  return data;
}

/** Asks the maps service for restaurants that the hosted search does not have. Rejects if none could be checked. */
export async function findMoreRestaurants({ query, countryCode, knownPlaces }: Search): Promise<RestaurantRecord[]> {
  const { google, name } = countriesObj[countryCode] ?? { name: '' };
  const parameters = toQuery({ type: 'text', country: google ?? name, query });
  const { data } = await http.get<{ results: { place_id: string }[] }>(config.api.google.search + parameters);
  const places = data.results.filter(({ place_id }) => !knownPlaces.includes(place_id));

  const checks = await Promise.allSettled(places.map(({ place_id }) => checkPlace(place_id)));
  const restaurants = checks.flatMap((check) => (check.status === 'fulfilled' ? check.value : []));
  if (places.length > 0 && restaurants.length === 0) throw new Error('None of the places could be checked');
  return restaurants.sort((a, b) => (b.dishReviews ?? 0) - (a.dishReviews ?? 0));
}
