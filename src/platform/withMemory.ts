import type { KeyValueStore } from './storage.types';

/** What a store does not take, such as that of a full phone, counts all the same until the app ends. */
export function withMemory(store: KeyValueStore): KeyValueStore {
  const untaken = new Map<string, string | undefined>();

  const change = (key: string, value?: string) => {
    try {
      if (value === undefined) store.delete(key);
      else store.set(key, value);
      untaken.delete(key);
    } catch {
      untaken.set(key, value);
    }
  };
  return {
    get: (key) => (untaken.has(key) ? untaken.get(key) : store.get(key)),
    set: change,
    delete: (key) => change(key),
  };
}
