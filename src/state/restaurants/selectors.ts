import { entriesOf, findEntry } from '../records/entityTable';
import type { RootState } from '../types';
import type { RestaurantEntry } from './reducer';

const noRestaurant: RestaurantEntry = {};

/** Finds a restaurant by its id or by the short id of a link. */
export const selectRestaurant = (state: RootState, id: string): RestaurantEntry =>
  findEntry(state.restaurants, id) ?? noRestaurant;

/** Places near the viewer that a new review can be about. */
export const selectNearbyRestaurants = ({ restaurants }: RootState): RestaurantEntry[] =>
  entriesOf(restaurants.all, restaurants.review.items);
