import { getItem, STORAGE_KEYS } from '@/app/storage';
import { setBlockedReviews } from '@/state/blockContent/blockContentSlice';
import type { AppThunk } from '@/state/types';

/** The ids of what was hidden on this phone. A damaged list counts as an empty one. */
export async function readHiddenReviews(): Promise<string[]> {
  try {
    const stored: unknown = JSON.parse((await getItem(STORAGE_KEYS.blockedReviews)) || '[]');
    return Array.isArray(stored) && stored.every((id) => typeof id === 'string') ? stored : [];
  } catch {
    return [];
  }
}

/** With each start, whatever opens the app: every list leaves out what the viewer has hidden. */
export const restoreHiddenReviews = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setBlockedReviews(await readHiddenReviews()));
};
