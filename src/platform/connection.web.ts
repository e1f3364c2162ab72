/*
 * Only an explicit false counts as offline; without a navigator, `isOff` resolves to false.
 */
import type { Connection } from './connection.types';

export const connection: Connection = { isOff: async () => globalThis.navigator?.onLine === false };
