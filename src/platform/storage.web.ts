/*
 * Keeps texts in the page's `localStorage`, or in a map where there is no document, with
 * `withMemory` around either one.
 */
import type { KeyValueStore } from './storage.types';
import { withMemory } from './withMemory';

const memory = new Map<string, string>();

const inMemory: KeyValueStore = {
  get: (key) => memory.get(key),
  set: (key, value) => void memory.set(key, value),
  delete: (key) => void memory.delete(key),
};

const inBrowser: KeyValueStore = {
  // `getItem` gives null for a missing key, but the interface promises undefined.
  get: (key) => localStorage.getItem(key) ?? undefined,
  set: (key, value) => localStorage.setItem(key, value),
  delete: (key) => localStorage.removeItem(key),
};

/** Clears the storage of tests, which have no page. */
export const clearMemory = (): void => memory.clear();

/**
 * Chosen once, when the module loads; a document that appears later changes nothing.
 */
export const storage: KeyValueStore = withMemory(typeof document === 'undefined' ? inMemory : inBrowser);
