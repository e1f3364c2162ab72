import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';

import { openStorage } from './openStorage';
import { protectedStore } from './protectedStore';
import { random } from './random';
import type { KeyValueStore } from './storage.types';
import { withMemory } from './withMemory';

/** 32 characters, the length of the store's encryption key. */
const makeKey = () => random.uuid().replaceAll('-', '');

let opened: MMKV | undefined;

/** Opened at the first use; as long as that fails, each use tries again. */
const store = () => (opened ??= openStorage({ createMMKV, deleteMMKV, existsMMKV }, protectedStore, makeKey));

export const storage: KeyValueStore = withMemory({
  get: (key) => store().getString(key),
  set: (key, value) => store().set(key, value),
  delete(key) {
    // On a full phone `remove` only returns false. `set` throws, so that `withMemory` remembers the deletion.
    if (!store().remove(key) && store().contains(key)) store().set(key, '');
  },
});
