import { ownEntry } from '../ownEntry';
import { entriesOf, findEntry, longIdOf } from '../records/entityTable';
import { emptyList, type PagedIds } from '../records/pagedIds';
import type { RootState } from '../types';
import type { DishEntry } from './reducer';

const noDish: DishEntry = {};

/** By its id or by the short id of a link. */
export const selectDish = (state: RootState, id: string): DishEntry => findEntry(state.dishes, id) ?? noDish;

/** How far the dishes of a restaurant are read. */
export const selectRestaurantDishList = ({ dishes, restaurants }: RootState, restaurantId: string): PagedIds =>
  ownEntry(dishes.restaurant, longIdOf(restaurants.slug, restaurantId)) ?? emptyList;

/** What the search for a new review's dish has found. */
export const selectPostDishes = ({ dishes }: RootState): DishEntry[] => entriesOf(dishes.all, dishes.post.items);
