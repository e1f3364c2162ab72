import { readItem, removeItem, setItem } from '@/app/storage';

const KEY = 'newMember';

/**
 * Who has signed up on this phone and was never logged in. Their first log-in that succeeds leads to the onboarding,
 * whatever detours there are before it.
 */
export const newMember = {
  remember: (username: string) => void setItem(KEY, username),
  /** The server may write the name in its own way. */
  is: (username: string) => readItem(KEY)?.toLowerCase() === username.toLowerCase(),
  forget: () => void removeItem(KEY),
};
