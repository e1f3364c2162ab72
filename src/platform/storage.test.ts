/*
 * Runs the phone's storage against a fake store that can be full, and checks what callers read as
 * well as what is really kept.
 */
import { storage } from './storage.ts';

/** What the phone has kept, and whether there is room for more. */
const mockPhone = { kept: new Map<string, string>(), isFull: false };

jest.mock('react-native-mmkv', () => {
  const file = {
    getString: (key: string) => mockPhone.kept.get(key),
    contains: (key: string) => mockPhone.kept.has(key),
    // A full phone reports a failed removal by `false`, while `set` throws; the storage has to
    // cope with both.
    remove: (key: string) => !mockPhone.isFull && mockPhone.kept.delete(key),
    set(key: string, value: string) {
      if (mockPhone.isFull) throw new Error('Failed to set value');
      mockPhone.kept.set(key, value);
    },
  };
  return { createMMKV: () => file, existsMMKV: () => false, deleteMMKV: () => true };
});

test('changes that a full phone cannot store still apply, until newer ones are stored', () => {
  const read = () => ['username', 'token'].map(storage.get);
  storage.set('username', 'robin');
  mockPhone.isFull = true;
  storage.set('token', 'new');
  storage.delete('username');
  // The fake still holds "robin" and has no token, so both answers come from memory.
  expect(read()).toEqual([undefined, 'new']);

  mockPhone.isFull = false;
  storage.set('username', 'mayalim');
  storage.delete('token');
  expect(read()).toEqual(['mayalim', undefined]);
  // Looks past the memory: the deleted token must not remain on the phone, not even as an empty
  // text.
  expect([...mockPhone.kept]).toEqual([['username', 'mayalim']]);
});
