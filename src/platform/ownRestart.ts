import { storage } from './storage';

const RESTARTS = 'restartsItself';

/** Tells the next start that the app has restarted itself. */
export const ownRestart = {
  announce: () => storage.set(RESTARTS, 'true'),
  /** Whether the app has restarted itself. True for the first call only. */
  take(): boolean {
    try {
      if (!storage.get(RESTARTS)) return false;
    } catch {
      return false;
    }
    storage.delete(RESTARTS);
    return true;
  },
};
