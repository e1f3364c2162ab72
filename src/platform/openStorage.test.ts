/*
 * Runs `openStorage` against a phone simulated in memory. Stores and keys outlast a call of
 * `start`, which stands for a new start of the app, so each test can call it repeatedly and look
 * at what the earlier starts have left.
 */
import type { MMKV } from 'react-native-mmkv';

import { openStorage, type StoreFiles } from './openStorage';

type Configuration = NonNullable<Parameters<StoreFiles['createMMKV']>[0]>;

/** A phone's folder of stores: a text is readable only with the key it was written with. */
function phone() {
  const stores = new Map<string, Map<string, string>>();
  const secrets = new Map<string, string>();
  // The stores opened since the last start. Deleting one of them throws, which proves that
  // `openStorage` leaves that to the next start.
  const inUse = new Set<string>();
  const open = ({ id, encryptionKey = '' }: Configuration) => {
    inUse.add(id);
    const content = stores.get(id) ?? new Map<string, string>();
    stores.set(id, content);
    // Stands in for encryption: under "key 1" the text "secret" is kept as "key 1:secret", and
    // another key reads undefined.
    const lock = `${encryptionKey}:`;
    return {
      content,
      getString: (key: string) => {
        const text = content.get(key);
        return text?.startsWith(lock) ? text.slice(lock.length) : undefined;
      },
      contains: (key: string) => content.has(key),
      set: (key: string, value: string) => void content.set(key, lock + value),
      importAllFrom(other: { content: Map<string, string> }) {
        // Expects an unencrypted source, whose lock is just ":", so cutting one character leaves
        // the plain text.
        for (const [key, text] of other.content) content.set(key, lock + text.slice(1));
      },
    } as unknown as MMKV;
  };
  const files: StoreFiles = {
    createMMKV: (configuration) => open(configuration as Configuration),
    existsMMKV: (id) => stores.has(id),
    deleteMMKV(id) {
      if (inUse.has(id)) throw new Error('The library would end the app: it uses a store to the end');
      return stores.delete(id);
    },
  };
  const keys = {
    get: (key: string) => secrets.get(key),
    set: (key: string, value: string) => void secrets.set(key, value),
    delete: (key: string) => void secrets.delete(key),
  };
  let made = 0;
  const start = () => {
    // A new process has no store open yet.
    inUse.clear();
    // Numbered keys show in the stored text which key it was written with.
    return openStorage(files, keys, () => `key ${(made += 1)}`);
  };
  return { stores, secrets, keys, files, start };
}

test('unencrypted data is moved into the encrypted store once, and the old store is deleted at the next start', () => {
  const { files, stores, start } = phone();
  files.createMMKV({ id: 'mmkv.default' }).set('token', 'secret');

  const first = start();
  expect(first.getString('token')).toBe('secret');
  expect(stores.get('app')?.get('token')).toBe('key 1:secret');

  first.set('token', 'newer');
  // A second import would have brought back "secret" over "newer".
  expect(start().getString('token')).toBe('newer');
  expect(stores.has('mmkv.default')).toBe(false);
});

test('a store whose key is lost starts empty under a new key', () => {
  const { secrets, start } = phone();
  start().set('token', 'secret');
  // The encrypted store stays behind, written with "key 1". The next start deletes it and makes
  // "key 2".
  secrets.clear();
  const store = start();
  expect(store.getString('token')).toBeUndefined();
  store.set('token', 'other');
  expect(start().getString('token')).toBe('other');
});

test('a start while the key store is locked fails without losing data', () => {
  const { keys, start } = phone();
  start().set('token', 'secret');
  const { get } = keys;
  // A locked key store throws. If it returned undefined instead, `openStorage` would take the key
  // for lost and delete the store.
  keys.get = () => {
    throw new Error('locked');
  };
  expect(start).toThrow('locked');
  keys.get = get;
  expect(start().getString('token')).toBe('secret');
});
