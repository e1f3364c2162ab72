import { entriesOf, findEntry } from '../records/entityTable';
import type { RootState } from '../types';
import type { DishEntry } from './reducer';

const noDish: DishEntry = {};

/** Finds a dish by its id or by the short id of a link. */
export const selectDish = (state: RootState, id: string): DishEntry => findEntry(state.dishes, id) ?? noDish;

/** The dishes that the search for a new review has found. */
export const selectFoundDishes = ({ dishes }: RootState): DishEntry[] => entriesOf(dishes.all, dishes.post.items);
