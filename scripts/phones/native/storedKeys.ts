/*
 * Simulates the native side of the key-value store in memory. The app asks for the object named
 * MMKVFactory, and its createMMKV gives one store per id. Each store starts with its own copy of
 * the stored entries.
 */
import { createRequire } from 'node:module';

import { mock } from './mocks';

/** The library refuses a native side of another version. */
const { version } = createRequire(import.meta.url)('react-native-nitro-modules/package.json') as { version: string };

/** The key-value store with its initial content. On a full phone, nothing can be added or removed. */
export function storedKeys(stored: Record<string, string>, isFull = false) {
  // Writing to a full phone throws, while remove returns false there without touching the entries.
  const whereFree = (change: () => void) => {
    if (isFull) throw new Error('Failed to set value');
    change();
  };
  const files: Record<string, object> = {};
  const createMMKV = ({ id }: { id: string }) => {
    const file = new Map(Object.entries(stored));
    // Asking for an id again returns the first store with all its changes, and the map just made
    // is dropped.
    return (files[id] ??= {
      id,
      set: (key: string, value: string) => whereFree(() => file.set(key, value)),
      getString: (key: string) => file.get(key),
      remove: (key: string) => !isFull && file.delete(key),
      contains: (key: string) => file.has(key),
      getAllKeys: () => [...file.keys()],
      addOnValueChangedListener: () => ({ remove() {} }),
      checkContentChanged() {},
    });
  };
  // An id exists only once createMMKV has been called with it.
  const factory = { createMMKV, existsMMKV: (id: string) => id in files, initializeMMKV() {} };
  return {
    createHybridObject: (name: string) => mock(name === 'MMKVFactory' ? factory : {}, () => () => undefined),
    hasHybridObject: () => true,
    isHybridObject: () => false,
    isBoxedHybridObject: () => false,
    box: (object: object) => ({ unbox: () => object }),
    version,
  };
}
