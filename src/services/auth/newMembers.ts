import { readItem, removeItem, setItem, STORAGE_KEYS } from '@/app/storage';

const KEY = STORAGE_KEYS.showOnboarding;

/** Stored as one text with spaces between the names. A name occurs once for each sign-up that may have taken it. */
const names = (): string[] => (readItem(KEY) ?? '').split(' ').filter(Boolean);

const store = (all: string[]): void => void (all.length > 0 ? setItem(KEY, all.join(' ')) : removeItem(KEY));

const isSame = (one: string, other: string): boolean => one.toLowerCase() === other.toLowerCase();

/**
 * The members who have signed up on this phone and still have to pass the onboarding. A name is added before the
 * sign-up is sent: even if the answer is lost, their first successful log-in leads to the onboarding.
 */
export const newMembers = {
  /** Ignores case, which the server may change. */
  has: (username = ''): boolean => names().some((name) => isSame(name, username)),
  /** Adds a name. The returned function removes it again, once, if the member does not get it. */
  expect(username: string): () => void {
    store([...names(), username]);
    return () => {
      const known = names();
      const removed = known.findIndex((name) => isSame(name, username));
      store(known.filter((_, index) => index !== removed));
    };
  },
  forget: (username = ''): void => store(names().filter((name) => !isSame(name, username))),
};
