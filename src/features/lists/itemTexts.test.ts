import type { CollectionItemRecord } from '@/state/records/collection';

import { itemTexts } from './itemTexts';

test.each<[entry: object, name: string, source: string]>([
  [{ type: 'dish', dish: { name: 'black laksa', restaurants: [{ name: 'Green Fork' }] } }, 'Black Laksa', 'Green Fork'],
  [{ type: 'dish', dish: { restaurants: ['only its id'] } }, 'Dish Name', 'source name'],
  [{ type: 'product', product: { name: 'oat drink' } }, 'Oat Drink', 'source name'],
  [{ type: 'restaurant', restaurant: {} }, 'Restaurant Name', ''],
])('%j is called "%s" and comes from "%s"', (entry, name, source) => {
  expect(itemTexts(entry as CollectionItemRecord)).toEqual({ name, source });
});
