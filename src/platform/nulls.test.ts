/*
 * Checks which nulls `withoutNulls` removes, which it keeps, and that a shortened page still knows
 * its former length.
 */
import { sentLength, withoutNulls } from './nulls';

test('fields and rows that are null are removed at every depth', () => {
  const place = { name: 'Green Fork', dishes: null, location: { city: null, country: 'Malta' }, tags: ['vegan', null] };
  const page = withoutNulls([place, null, '']) as unknown[];
  expect(page).toStrictEqual([{ name: 'Green Fork', location: { country: 'Malta' }, tags: ['vegan'] }, '']);
  // Three rows came in and two are left; the null row still counts.
  expect(sentLength(page)).toBe(3);
});

test('opening hours keep their nulls, so that each day keeps its position in the list', () => {
  const week = { hours: [null, [1130, 2200], [1130, null]] };
  // Works on a copy, since the body itself is changed and `week` has to remain the expectation.
  expect(withoutNulls(structuredClone(week))).toStrictEqual(week);
});

test.each([null, '', 'text', 0])('removing nulls leaves the body %p as it is', (body) => {
  expect(withoutNulls(body)).toBe(body);
});
