import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';

import type { KeyValueStore } from './storage.types';

// A push message may start the app while the phone is locked, and the app needs its secrets even then.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The phone's own key store, for a few short secrets. */
export const protectedStore: KeyValueStore = {
  get: (key) => getItem(key, options) || undefined,
  set: (key, value) => setItem(key, value, options),
  // An empty value stands for none. The real deletion is asynchronous, and could remove a value that was written later.
  delete: (key) => setItem(key, '', options),
};
