import { makeTurns } from './turns';

/**
 * Runs permission requests one after the other. While Android shows one, it refuses the next without showing it, and
 * may never answer the first.
 */
export const askInTurn = makeTurns();
