import { storage } from './storage';

const RESTARTS = 'restartsItself';

/** What the app tells itself over a restart of its own. */
export const ownRestart = {
  announce: () => storage.set(RESTARTS, 'true'),
  /** Whether this start is one; true only the first time that somebody asks. */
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
