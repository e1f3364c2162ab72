/*
 * Comparison is by content, so the equal price objects count as unchanged, although one has an
 * extra `until: null`.
 */
import { changedFields } from './changedFields';

test('changedFields returns only the fields with different values', () => {
  const before = { name: 'Tea', tags: ['a', 'b'], price: { amount: '1' }, note: 'Warm' };
  const now = { name: 'Tea', tags: ['b'], price: { amount: '1', until: null }, note: undefined, story: '' };
  expect(changedFields<typeof now>(before as never, now)).toEqual({ tags: ['b'], note: undefined, story: '' });
  // `toEqual` ignores undefined fields, so the keys prove that `note` is kept.
  expect(Object.keys(changedFields<typeof now>(before as never, now))).toEqual(['tags', 'note', 'story']);
});
