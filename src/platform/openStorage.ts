import type { createMMKV, deleteMMKV, existsMMKV, MMKV } from 'react-native-mmkv';

import type { KeyValueStore } from './storage.types';

export interface StoreFiles {
  createMMKV: typeof createMMKV;
  existsMMKV: typeof existsMMKV;
  deleteMMKV: typeof deleteMMKV;
}

const ENCRYPTED_STORE = 'app';
/** Older versions of the app kept everything here, unencrypted. */
const UNENCRYPTED_STORE = 'mmkv.default';
const KEY_NAME = 'storageKey';
/** The encrypted store has this key once everything is in it, and the old store can be deleted. */
const MOVED = 'hasClearStore';

/**
 * Opens the encrypted store with the key from the phone's key store, and moves the unencrypted data into it. While the
 * key store cannot be read, this throws, and changes nothing.
 */
export function openStorage(mmkv: StoreFiles, keyStore: KeyValueStore, makeKey: () => string): MMKV {
  let encryptionKey = keyStore.get(KEY_NAME);
  if (!encryptionKey) {
    // A store without its key (restored from a backup, for example) can never be read again.
    mmkv.deleteMMKV(ENCRYPTED_STORE);
    encryptionKey = makeKey();
    keyStore.set(KEY_NAME, encryptionKey);
  }
  const store = mmkv.createMMKV({ id: ENCRYPTED_STORE, encryptionKey, encryptionType: 'AES-256' });
  if (mmkv.existsMMKV(UNENCRYPTED_STORE)) {
    if (store.contains(MOVED)) mmkv.deleteMMKV(UNENCRYPTED_STORE);
    else {
      // The library keeps an opened store in use until the app ends, so only the next start can delete it.
      store.importAllFrom(mmkv.createMMKV({ id: UNENCRYPTED_STORE }));
      store.set(MOVED, true);
    }
  }
  return store;
}
