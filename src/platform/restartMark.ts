import { storage } from './storage';

const KEY = 'restartsItself';

/** A stored mark by which the next start knows that the app has restarted itself. */
export const restartMark = {
  set: () => storage.set(KEY, 'true'),
  /** Removes the mark. Returns whether there was one. */
  take(): boolean {
    try {
      if (!storage.get(KEY)) return false;
    } catch {
      return false;
    }
    storage.delete(KEY);
    return true;
  },
};
