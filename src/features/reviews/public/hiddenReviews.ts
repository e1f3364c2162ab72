import { readStored, STORAGE_KEYS } from '@/app/storage';
import { setBlockedReviews } from '@/state/blockContent/blockContentSlice';
import type { AppThunk } from '@/state/types';

/** The ids of what was hidden on this phone. A damaged list counts as an empty one. */
export function readHiddenReviews(): string[] {
  const stored = readStored<string[]>(STORAGE_KEYS.blockedReviews);
  return Array.isArray(stored) && stored.every((id) => typeof id === 'string') ? stored : [];
}

/** With each start, whatever opens the app: every list leaves out what the viewer has hidden. */
export const restoreHiddenReviews = (): AppThunk => (dispatch) => void dispatch(setBlockedReviews(readHiddenReviews()));
