/*
 * Tests how values pass through the storage: what `setItem` writes, what `getItem` and
 * `readStored` make of it, and what happens when a value cannot be written or the storage cannot
 * be read.
 */
import { getItem, isStorageReadable, readStored, removeItem, setItem, storage } from './storage';

test('texts are stored as they are, everything else as JSON', async () => {
  await setItem('language', 'fr');
  await setItem('isSignUpSeen', true);
  await setItem('streamUnreadCount', 3);
  await setItem('blockedReviews', ['a', 'b']);
  await setItem('identity', '');
  const keys = ['language', 'isSignUpSeen', 'streamUnreadCount', 'blockedReviews', 'identity', 'neverWritten'];
  expect(await Promise.all(keys.map(getItem))).toEqual(['fr', 'true', '3', '["a","b"]', '', undefined]);

  await removeItem('language');
  // Removing a key that is already gone must not fail.
  await removeItem('language');
  expect(await getItem('language')).toBeUndefined();
});

test('a value that cannot be stored does not replace the previous one', async () => {
  await setItem('viewer', 'before');
  // An object that contains itself makes `JSON.stringify` throw, and undefined has no JSON text.
  // In both cases the earlier value stays.
  const loop: { self?: unknown } = {};
  loop.self = loop;
  await setItem('viewer', loop);
  await setItem('viewer', undefined);
  expect(await getItem('viewer')).toBe('before');
});

// Nulls are dropped at every depth: `home` disappears and ["2",null] becomes ["2"]. Broken JSON,
// null and a bare number give undefined.
test.each([
  ['[null,{"_id":"1","home":null,"blockedUsers":["2",null]}]', [{ _id: '1', blockedUsers: ['2'] }]],
  ['{broken', undefined],
  ['null', undefined],
  ['7', undefined],
])('readStored turns the stored text %j into %j', async (text, expected) => {
  // The text is stored unchanged, so `readStored` parses exactly what the table shows.
  await setItem('viewer', text);
  expect(readStored('viewer')).toEqual(expected);
});

test('a storage that cannot be read looks empty', async () => {
  const get = jest.spyOn(storage, 'get').mockImplementation(() => {
    throw new Error('The phone is locked');
  });
  // The failure does not reach the caller of `getItem`; `isStorageReadable` tells it apart from a
  // missing value.
  expect([await getItem('token'), isStorageReadable()]).toEqual([undefined, false]);
  get.mockRestore();
});
