/*
 * Runs category actions through a store and checks both the selectors and the raw state.
 * stateAfter builds a fresh store on each call, so nothing carries over between tests. The three
 * records stand for the cases that the reducer tells apart: a cuisine, a top product category and
 * a lower one.
 */
import type { CategoryRecord } from '../records/category';
import { makeStore } from '../store';
import type { CategoriesAction } from './reducer';
import { getCategoryLabel } from './getCategoryLabel';
import { selectTopCategories, selectCategories, selectProductCategories } from './selectors';

const thai: CategoryRecord = { _id: 'c1', title: 'Thai', type: 'cuisine', label: { en: 'Thai', fr: 'Thaïlandaise' } };
const food: CategoryRecord = { _id: 'c2', title: 'food', type: 'brandCategory' };
const cheese: CategoryRecord = { _id: 'c3', title: 'Cheese', type: 'subcategory' };

function stateAfter(...actions: CategoriesAction[]) {
  const store = makeStore();
  actions.forEach(store.dispatch);
  return store.getState();
}

test('the product categories leave out the cuisines, and the top categories also the lower levels', () => {
  const state = stateAfter({ type: 'RECEIVED_CATEGORIES', data: [thai, food, cheese] });
  expect(selectCategories(state)).toEqual([thai, food, cheese]);
  // toBe compares references: two reads of one state must give the same array, or code that
  // compares by reference would see a change.
  expect(selectCategories(state)).toBe(selectCategories(state));
  expect(state.categories.titles.thai).toBe(thai);
  expect(selectProductCategories(state)).toEqual({ c2: food, c3: cheese });
  expect(selectTopCategories(state)).toEqual([food]);
});

test('the titles of cuisines are still known after reading the categories has failed', () => {
  const state = stateAfter({ type: 'RECEIVED_CATEGORIES', data: [thai, food] }, { type: 'ERROR_FETCHING_CATEGORIES' });
  expect(state.categories.titles.thai).toBe(thai);
  expect(selectCategories(state)).toEqual([]);
  expect(state.categories.productCategories).toEqual({ isLoading: false, error: true, all: {}, brand: [] });
});

// Thai has no "ja" label and falls back to the English one, while food has no labels at all and
// falls back to its title.
test.each([
  [thai, 'fr', 'Thaïlandaise'],
  [thai, 'ja', 'Thai'],
  [food, 'ja', 'food'],
])('the label of %o in "%s" is "%s"', (category, language, label) => {
  expect(getCategoryLabel(category, language)).toBe(label);
});
