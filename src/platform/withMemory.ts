import type { KeyValueStore } from './storage.types';

/** Keeps in memory, until the app ends, what the store fails to write, such as on a full phone. */
export function withMemory(store: KeyValueStore): KeyValueStore {
  const unsaved = new Map<string, string | undefined>();

  const write = (key: string, value?: string) => {
    try {
      if (value === undefined) store.delete(key);
      else store.set(key, value);
      unsaved.delete(key);
    } catch {
      unsaved.set(key, value);
    }
  };
  return {
    get: (key) => (unsaved.has(key) ? unsaved.get(key) : store.get(key)),
    set: write,
    delete: (key) => write(key),
  };
}
