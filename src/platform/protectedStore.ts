import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';

import type { KeyValueStore } from './storage.types';

// A push may start the app while the phone is locked.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The phone's own key store, for a few short secrets. */
export const protectedStore: KeyValueStore = {
  get: (key) => getItem(key, options) || undefined,
  set: (key, value) => setItem(key, value, options),
  // The real deletion is asynchronous, and could remove a value that was written in the meantime.
  delete: (key) => setItem(key, '', options),
};
