import { makeTurns } from './turns';

/**
 * For every question about a permission: Android shows one at a time, calls the next one refused before anybody has
 * seen it, and may forget to answer the first.
 */
export const askInTurn = makeTurns();
