import type { ReviewEntry } from '@/state/reviews/all';
import type { RootState } from '@/state/types';

import { recentBrands, recentRestaurants } from './recentSources';

const review = (day: number, type: 'dish' | 'product', source: string): ReviewEntry => ({
  type,
  createdAt: `2026-03-0${day}T12:00:00Z`,
  ...(source && { [type === 'dish' ? 'restaurant' : 'brand']: { _id: source, name: source } }),
});

const all = {
  a: review(1, 'dish', 'Green Fork'),
  b: review(5, 'dish', 'Duxton Pho'),
  c: review(3, 'dish', 'Green Fork'),
  d: review(2, 'dish', 'Larb Story'),
  e: review(4, 'dish', 'Bean Sprout'),
  f: review(6, 'dish', ''),
  g: null,
  h: review(7, 'product', 'Oatmeadow'),
  i: review(8, 'product', 'Tofu Lab'),
} as unknown as RootState['reviews']['all'];

const namesOf = (sources: { name: string }[]) => sources.map(({ name }) => name);

test('the last three reviewed restaurants or brands are suggested, newest first and without repetitions', () => {
  const items = ['a', 'b', 'c', 'd', 'f', 'g', 'h', 'unknown'];
  expect(namesOf(recentRestaurants(all, { items }))).toEqual(['Duxton Pho', 'Green Fork', 'Larb Story']);
  expect(namesOf(recentRestaurants(all, { items, itemsNewlyPosted: ['e'] }))).toEqual([
    'Duxton Pho',
    'Bean Sprout',
    'Green Fork',
  ]);
  expect(recentRestaurants(all, { items: [], itemsNewlyPosted: ['e'] })).toEqual([]);
  expect(namesOf(recentBrands(all, { items, itemsNewlyPosted: ['i'] }))).toEqual(['Oatmeadow']);
});
