/*
 * Cuts never split a character: with limit 3, "so🥣" keeps two units, because the bowl needs two
 * more.
 */
import { withinLimit } from './characters';

test.each([
  ['soup', 4, 'soup'],
  ['soups', 4, 'soup'],
  ['so🥣', 3, 'so'],
  ['so🥣!', 4, 'so🥣'],
  ['👨‍👩‍👧 eat', 7, ''],
  ['a🇸🇬b', 3, 'a'],
  ['cafe\u0301', 4, 'caf'],
])('shortening %j to at most %i UTF-16 units gives %j', (text, limit, kept) => {
  expect(withinLimit(text, limit)).toBe(kept);
});
