import { storage } from './storage';
import type { KeyValueStore } from './storage.types';

/** Browsers have nothing better protected than the page's own storage. */
export const protectedStore: KeyValueStore = storage;
