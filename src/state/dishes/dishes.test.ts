/*
 * Runs dish actions through a real store and checks what the selectors and the lists then show.
 * The tests cover how partial and whole records combine, what failures and deletions leave behind,
 * and how pages of ids add up.
 */
import type { DishRecord } from '../records/dish';
import { makeStore } from '../store';
import type { DishesAction } from './reducer';
import { selectDish, selectFoundDishes } from './selectors';

const laksa: DishRecord = { _id: 'd0', slugId: '12345678', name: 'Laksa', description: 'Without the sea' };

/**
 * The end is excluded: `dishes(18, 25)` gives the seven dishes d18 to d24.
 */
const dishes = (from: number, to: number): DishRecord[] =>
  Array.from({ length: to - from }, (_, index) => ({ _id: `d${from + index}`, name: `Dish ${from + index}` }));

/**
 * Makes a new store on every call, so states never influence one another and a shared list of
 * actions can be replayed from the start.
 */
function stateAfter(...actions: DishesAction[]) {
  const store = makeStore();
  actions.forEach(store.dispatch);
  return store.getState();
}

test('a list updates only those fields of a dish that lists have, and a whole record replaces the dish', () => {
  const fork = { _id: 'r1', name: 'Green Fork', formatted_address: '1 Leaf Lane' };
  const read: DishesAction = { type: 'RECEIVED_DISH', data: { ...laksa, restaurants: [fork] } };
  const told = { _id: 'd0', name: 'Laksa lemak', restaurants: ['r2', 'r1'] };
  const listed: DishesAction = { type: 'RECEIVED_DISHES_POST_INITIAL', data: [told], _id: 'r1' };
  // The bare id `r1` must not displace the restaurant record that is already known, while order
  // and membership follow the new list.
  const known = { ...laksa, name: 'Laksa lemak', restaurants: ['r2', fork] };
  expect(selectDish(stateAfter(read, listed), 'd0')).toMatchObject(known);

  const short: DishesAction = {
    type: 'RECEIVED_DISHES_POST_MORE',
    data: [{ ...told, restaurants: [{ _id: 'r1', name: 'Fork' }] }],
    _id: 'r1',
  };
  // Here the list has a record instead of an id, so its name is merged in and the known address
  // survives.
  expect(selectDish(stateAfter(read, short), 'd0').restaurants).toEqual([{ ...fork, name: 'Fork' }]);

  const renewed = stateAfter(read, { type: 'RECEIVED_DISH', data: { _id: 'd0', name: 'Laksa' } });
  // The new record has neither description nor short id, so both are gone from the dish, yet the
  // old short id still leads to it.
  expect(selectDish(renewed, '12345678')).toEqual({
    _id: 'd0',
    name: 'Laksa',
    ...{ complete: true, isLoading: false, error: false },
  });
});

test('a dish stays after a failed read, and disappears after an update without a value', () => {
  const read: DishesAction = { type: 'RECEIVED_DISH', data: laksa };
  const failed = stateAfter(read, { type: 'ERROR_FETCHING_DISH', _id: 'd0' });
  expect(selectDish(failed, 'd0')).toMatchObject({ name: 'Laksa', error: true });
  const removed = stateAfter(read, { type: 'UPDATED_DISHES', _id: 'd0', value: null });
  // The key stays with null as its value, and the selector turns that into an empty entry.
  expect(removed.dishes.all).toEqual({ d0: null });
  expect(selectDish(removed, 'd0')).toEqual({});
});

test('a restaurant’s dishes load page by page, each once, even if another restaurant is opened meanwhile', () => {
  const first: DishesAction[] = [
    { type: 'FETCHING_DISHES_RESTAURANT_INITIAL', _id: 'r1' },
    { type: 'RECEIVED_DISHES_RESTAURANT_INITIAL', data: dishes(0, 20), _id: 'r1' },
    { type: 'FETCHING_DISHES_RESTAURANT_INITIAL', _id: 'r2' },
  ];
  const opened = stateAfter(...first);
  expect(opened.dishes.restaurant.r1).toMatchObject({ isLoading: false, hasMore: true, skip: 20 });
  expect(opened.dishes.restaurant.r2).toMatchObject({ isLoading: true, skip: 0, items: [] });

  const state = stateAfter(
    ...first,
    { type: 'ERROR_FETCHING_DISHES_RESTAURANT_MORE', _id: 'r1' },
    { type: 'FETCHING_DISHES_RESTAURANT_MORE', _id: 'r1' },
    { type: 'RECEIVED_DISHES_RESTAURANT_MORE', data: dishes(18, 25), _id: 'r1' },
  );
  // The second page repeats d18 and d19, which must not appear twice. `skip` grows by a full 20
  // although seven dishes came, and the short page ends the list.
  expect(state.dishes.restaurant.r1).toMatchObject({
    isLoading: false,
    hasMore: false,
    skip: 40,
    error: false,
    items: dishes(0, 25).map(({ _id }) => _id),
  });
});

test('the dish search for a new review keeps its text and restaurant while it searches again', () => {
  const found: DishesAction[] = [
    { type: 'UPDATE_DISHES_POST_QUERY', value: 'lak' },
    { type: 'RECEIVED_DISHES_POST_INITIAL', data: dishes(0, 3), _id: 'r1' },
  ];
  expect(selectFoundDishes(stateAfter(...found))).toHaveLength(3);
  const again = stateAfter(...found, { type: 'FETCHING_DISHES_POST_INITIAL' });
  // Old results go at once, but the restaurant's id stays, because the request action carries
  // none.
  expect(again.dishes.post).toMatchObject({ _id: 'r1', query: 'lak', isLoading: true, fetched: false, items: [] });
  const failed = stateAfter(...found, { type: 'ERROR_FETCHING_DISHES_POST_MORE' });
  // A failed further page sets the error without costing the viewer the dishes already found.
  expect(failed.dishes.post).toMatchObject({ error: true, items: ['d0', 'd1', 'd2'] });
});
