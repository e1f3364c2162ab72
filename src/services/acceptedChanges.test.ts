/*
 * Notes changes as if the server had accepted them, then passes in answers as different replicas
 * might give them and checks the corrected result. The noted changes are shared by the whole
 * module, so each test uses a record id of its own.
 */
import { patience } from '@/api/doubt';

import { noteAcceptedChange, withAcceptedChanges, acceptedChanges } from './acceptedChanges';

afterEach(() => jest.restoreAllMocks());

const [bowl, cake] = [
  { _id: 'bowl', note: 'Warm' },
  { _id: 'cake', note: 'Sweet' },
];
const listing = { _id: '1', text: 'A lamp', sales: { price: { amount: '18.5' }, status: 'on sale' }, images: [bowl] };
const sold = { ...listing, sales: { ...listing.sales, price: { amount: '33' }, status: 'sold' }, images: [bowl, cake] };

test.each<[string, object | undefined, object]>([
  ['as it was before the change', listing, sold],
  ['as it is after the change', sold, sold],
  // Each field by itself: what else differs is somebody else's change.
  ['with another text', { ...listing, text: 'A lamp, hardly used' }, { ...sold, text: 'A lamp, hardly used' }],
  [
    'with a third price',
    { ...sold, sales: { price: { amount: '20' }, status: 'on sale' } },
    { ...sold, sales: { price: { amount: '20' }, status: 'sold' } },
  ],
  [
    'with a photo from elsewhere',
    { ...listing, images: [bowl, { _id: 'tea' }] },
    { ...sold, images: [bowl, { _id: 'tea' }, cake] },
  ],
  ['without a photo that was deleted elsewhere', { ...listing, images: [] }, { ...sold, images: [cake] }],
  ['without the changed fields', { _id: '1', text: 'A lamp' }, { _id: '1', text: 'A lamp' }],
])('a change from this phone is merged correctly into a read that returns the listing %s', (_, answer, corrected) => {
  // Every row notes the same change under the same id, so later rows also show that applying it
  // repeatedly adds nothing twice.
  noteAcceptedChange('1', listing, sold);
  expect(withAcceptedChanges('1', answer)).toEqual(corrected);
});

test('after several changes, a read that is behind gets the last value, until the changes expire', () => {
  const correct = (tags: string[]) => withAcceptedChanges('2', { tags }).tags;
  noteAcceptedChange('2', { tags: ['a', 'b'] }, { tags: ['b'] });
  noteAcceptedChange('2', { tags: ['b'] }, { tags: ['b', 'c'] });
  // Changes are applied in order: ['a', 'b'] becomes ['b'], then ['b', 'c']. In the last read, 'd'
  // was in no earlier list, so it counts as somebody else's and stays, before the added 'c'.
  expect([correct(['a', 'b']), correct(['b']), correct(['b', 'd'])]).toEqual([
    ['b', 'c'],
    ['b', 'c'],
    ['b', 'd', 'c'],
  ]);
  noteAcceptedChange('2', { tags: ['b', 'c'] }, { tags: ['a', 'b'] });
  expect(correct(['b'])).toEqual(['a', 'b']);
  // A change counts only while its time plus `patience.behind` is later than now, so at this
  // moment even the newest has expired.
  const later = performance.now() + patience.behind;
  jest.spyOn(performance, 'now').mockReturnValue(later);
  expect(correct(['b'])).toEqual(['b']);
});

test('a new record is there with its changes even if a read lacks it, until it is deleted', () => {
  noteAcceptedChange('3', undefined, listing);
  // The listing was made without a description.
  noteAcceptedChange('3', {}, { description: 'Hardly used' });
  // An empty description counts as absent, which matches the value before the change.
  expect(withAcceptedChanges('3', { ...listing, description: '' })).toEqual({ ...listing, description: 'Hardly used' });
  noteAcceptedChange('3', { images: [bowl] }, { images: [bowl, cake] });
  // The missing record is first restored from its creation, and the later changes are then applied
  // to it.
  expect(withAcceptedChanges('3', undefined)).toEqual({ ...listing, description: 'Hardly used', images: [bowl, cake] });
  noteAcceptedChange('3', listing, undefined);
  expect(withAcceptedChanges('3', listing)).toBeUndefined();
  // With the deletion and the creation both forgotten, the answer passes through as it is.
  acceptedChanges.clear();
  expect(withAcceptedChanges('3', undefined)).toBeUndefined();
});
