import { readItem, removeItem, setItem, STORAGE_KEYS } from '@/app/storage';

const KEY = STORAGE_KEYS.showOnboarding;

/**
 * Who has signed up on this phone and has not passed the onboarding. It stands here before the server hears of them: the
 * answer may be lost, and then whichever log-in of theirs succeeds leads to the onboarding, after any detour.
 */
export const newMember = {
  name: () => readItem(KEY),
  expect: (username: string | undefined) => void (username ? setItem(KEY, username) : removeItem(KEY)),
  /** The server may write the name in its own way. */
  is: (username = '') => username !== '' && readItem(KEY)?.toLowerCase() === username.toLowerCase(),
  forget: () => void removeItem(KEY),
};
