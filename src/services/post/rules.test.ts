/*
 * Checks the rules for ratings, missing fields and the country of a post. The first two work on
 * plain objects, while the country is read from a store.
 */
import { config } from '@/app/config';
import { makeStore } from '@/state/store';

import { getCountryName } from './getCountryName';
import { findEditErrors, findReviewErrors, isFood, overallOf } from './rules';

/**
 * The mean is 21 / 5 = 4.2, which no single rating equals, so it cannot be mistaken for one of
 * them.
 */
const food = { taste: 5, presentation: 4, nutrition: 3, value: 4, originality: 5 };

test.each([
  ['a dish', { type: 'dish' }, true],
  ['a product of the food category', { type: 'product', product: { categories: [config.foodL1CategoryId] } }, true],
  [
    'a product of another category, whatever its name',
    { type: 'product', product: { categories: ['1'], category: 'food' } },
    false,
  ],
  [
    'a new product of a food brand',
    { type: 'product', product: null, brand: { categories: [config.foodL1CategoryId] } },
    true,
  ],
  ['a product that has only the title of its category', { type: 'product', product: { category: 'Food' } }, true],
])('a review of %s is rated as food only if it is food', (_, reviewed, isAboutFood) => {
  expect(isFood(reviewed)).toBe(isAboutFood);
  // Food ignores the `overall` of 1 in favour of the mean; anything else has only that.
  expect(overallOf({ ...reviewed, rating: { ...food, overall: 1 } })).toBe(isAboutFood ? 4.2 : 1);
  // Ratings of the wrong kind still give a number.
  expect(overallOf({ ...reviewed, rating: { overall: 3 } })).toBe(3);
});

test('missing fields are reported in the order of the form, and only edits count trailing spaces', () => {
  // Zero stars count as a missing rating, even though the other four are given.
  const empty = { type: 'dish', images: [], rating: { ...food, taste: 0 } };
  expect(Object.keys(findReviewErrors(empty, 'Good'))).toEqual(['images', 'ratings', 'text']);
  const whole = { type: 'dish', images: [{ tempID: 1 }], rating: food };
  // 49 letters and a space: 50 characters for an edit, but 49 for a new review, which is trimmed
  // first. With a letter after it the space counts in both.
  const almost = `${'a'.repeat(49)} `;
  expect(findReviewErrors(whole, `${almost}b`)).toEqual({});
  expect(findReviewErrors(whole, almost)).toEqual({ text: 'Minimum 50 characters required for the review' });
  expect(findEditErrors({ ...whole, rating: {} }, almost)).toEqual({});
});

test('a post gets the country where the phone is, or else its member’s home country', () => {
  const { dispatch, getState } = makeStore();
  expect(getCountryName(getState)).toBe('');
  expect(getCountryName(getState, { homeCountryCode: 'GB' })).toBe('United Kingdom');
  // Comes after the expectations above, which need a store that knows no country yet.
  dispatch({ type: 'RECEIVED_LOCAL_STORAGE_COUNTRY', data: { countryCode: 'DE' } });
  expect(getCountryName(getState, { homeCountryCode: 'GB' })).toBe('Germany');
});
