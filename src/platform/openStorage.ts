import type { createMMKV, deleteMMKV, existsMMKV, MMKV } from 'react-native-mmkv';

import type { KeyValueStore } from './storage.types';

export interface StoreFiles {
  createMMKV: typeof createMMKV;
  existsMMKV: typeof existsMMKV;
  deleteMMKV: typeof deleteMMKV;
}

const ENCRYPTED = 'app';
/** Where older versions of the app kept everything in the clear. */
const CLEAR = 'mmkv.default';
const KEY_NAME = 'storageKey';
/** Set in the encrypted store once everything has been moved there. */
const MOVED = 'hasClearStore';

/**
 * Opens the encrypted store with the key from the phone's key store and moves over what was stored
 * in the clear. Throws, and leaves everything as it is, while the key store cannot be read.
 */
export function openStorage(files: StoreFiles, keys: KeyValueStore, makeKey: () => string): MMKV {
  let encryptionKey = keys.get(KEY_NAME);
  if (!encryptionKey) {
    // A store without its key (restored from a backup, for example) can never be read again.
    files.deleteMMKV(ENCRYPTED);
    encryptionKey = makeKey();
    keys.set(KEY_NAME, encryptionKey);
  }
  const store = files.createMMKV({ id: ENCRYPTED, encryptionKey, encryptionType: 'AES-256' });
  if (files.existsMMKV(CLEAR)) {
    if (store.contains(MOVED)) files.deleteMMKV(CLEAR);
    else {
      // The library keeps an opened store in use until the app ends, so only the next start can delete it.
      store.importAllFrom(files.createMMKV({ id: CLEAR }));
      store.set(MOVED, true);
    }
  }
  return store;
}
