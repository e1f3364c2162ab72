import type { KeyValueStore } from './storage.types';

/** Keeps in memory, until the app ends, what the store fails to write, such as on a full phone. */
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
