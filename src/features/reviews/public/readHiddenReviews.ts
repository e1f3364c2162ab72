import { getItem, STORAGE_KEYS } from '@/app/storage';

/** The ids of what was hidden on this phone. A damaged list counts as an empty one. */
export async function readHiddenReviews(): Promise<string[]> {
  try {
    const stored: unknown = JSON.parse((await getItem(STORAGE_KEYS.blockedReviews)) || '[]');
    return Array.isArray(stored) && stored.every((id) => typeof id === 'string') ? stored : [];
  } catch {
    return [];
  }
}
