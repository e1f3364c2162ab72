/*
 * These tests separate reading every mention in a marked text from choosing the ones a request may
 * name. Both functions parse the same markup, and only the second filters by trigger, type, id and
 * name.
 */
import { getTaggedEntities, getTagsToSend } from './annotatedText';

const ann = '5f0c1a2b3c4d5e6f70819201';
const oat = '5F0C1A2B3C4D5E6F70819202';

test('getTaggedEntities returns all tags in a text, even of types that the app does not know', () => {
  // The type and id come from splitting at hyphens: "user42" gives no id, and "brand-1-2" drops
  // the 2.
  expect(
    getTaggedEntities('Hi @[ann](user-42), #[brand-new](hashtag-7), x[a](b-c), @[b](user42), @[c](brand-1-2)'),
  ).toEqual([
    { type: 'user', id: '42', name: 'ann' },
    { type: 'hashtag', id: '7', name: 'brand-new' },
    { type: 'b', id: 'c', name: 'a' },
    { type: 'user42', name: 'b' },
    { type: 'brand', id: '1', name: 'c' },
  ]);
  expect(getTaggedEntities(undefined)).toEqual([]);
});

test('getTagsToSend returns only tags that the app itself can have marked', () => {
  const real = `@[ann](user-${ann}) @[Oat Co](brand-${oat}) #[vegan](hashtag-${ann})`;
  // Each mention breaks one rule, such as a wrong trigger, a short id or an empty name.
  const madeUp = `x[a](user-${ann}) #[ann](user-${ann}) @[vegan](hashtag-${ann}) @[a](admin-${ann}) @[a](user-1) @[](brand-${oat}) @[a](user-${ann}-1)`;
  expect(getTagsToSend(`${madeUp} ${real} ${madeUp}`)).toEqual([
    { type: 'user', id: ann, name: 'ann' },
    { type: 'brand', id: oat, name: 'Oat Co' },
    { type: 'hashtag', id: ann, name: 'vegan' },
  ]);
});
