import { withoutNulls } from '@/platform/nulls';
import { storage } from '@/platform/storage';

export { storage };

/** Keys that several files use. The other keys are plain texts where they are used. */
export const STORAGE_KEYS = {
  isSignUpSeen: 'isSignUpSeen',
  showOnboarding: 'showOnboarding',
  blockedReviews: 'blockedReviews',
  userReferralPopover: 'userReferralPopover',
  feedView: 'feedView',
  viewerId: 'viewerId',
  token: 'token',
  username: 'username',
  viewer: 'viewer',
  notificationToken: 'notificationToken',
  currencyCode: 'currencyCode',
  getStream: 'getStream',
  streamUnreadCount: 'streamUnreadCount',
  newFollowingHashtag: 'newFollowingHashtag',
  settings: { batteryOptimizationDisabled: 'batteryOptimizationDisabled' },
  signals: { uniqueId: 'uniqueId' },
} as const;

/** If this is false, `readItem` finds nothing, whatever is stored. */
export function isStorageReadable(): boolean {
  try {
    storage.get(STORAGE_KEYS.token);
    return true;
  } catch {
    return false;
  }
}

/** The stored text; undefined if the key is absent or the storage cannot be read. */
export function readItem(key: string): string | undefined {
  try {
    return storage.get(key);
  } catch {
    return undefined;
  }
}

export const getItem = async (key: string): Promise<string | undefined> => readItem(key);

/** Reads a value that was stored as JSON; nothing if it is absent or damaged. Older versions may have stored nulls. */
export function readStored<Value extends object>(key: string): Value | undefined {
  try {
    const stored: unknown = withoutNulls(JSON.parse(readItem(key) ?? ''));
    return stored && typeof stored === 'object' ? (stored as Value) : undefined;
  } catch {
    return undefined;
  }
}

/** Stores a string as it is, and everything else as JSON. If JSON cannot encode the value, the previous one stays. */
export async function setItem(key: string, value: unknown): Promise<void> {
  try {
    const text = typeof value === 'string' ? value : JSON.stringify(value);
    if (text !== undefined) storage.set(key, text);
  } catch {
    // Only for a value that JSON cannot encode, and the app stores none.
  }
}

export const removeItem = async (key: string): Promise<void> => storage.delete(key);
