import { readStored, STORAGE_KEYS } from '@/app/storage';
import { setBlockedReviews } from '@/state/blockContent/blockContentSlice';
import type { AppThunk } from '@/state/types';

/** The ids of the posts that were hidden on this phone. A damaged list counts as an empty one. */
export function readHiddenReviews(): string[] {
  const stored = readStored<string[]>(STORAGE_KEYS.blockedReviews);
  return Array.isArray(stored) && stored.every((id) => typeof id === 'string') ? stored : [];
}

/** Runs at each start of the app, so that all lists leave out the hidden posts. */
export const restoreHiddenReviews = (): AppThunk => (dispatch) => void dispatch(setBlockedReviews(readHiddenReviews()));
