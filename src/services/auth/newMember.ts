import { readItem, removeItem, setItem, STORAGE_KEYS } from '@/app/storage';

const KEY = STORAGE_KEYS.showOnboarding;

/** No name has a blank. One stands there for each sign-up that may have got it. */
const names = (): string[] => (readItem(KEY) ?? '').split(' ').filter(Boolean);

const keep = (left: string[]): void => void (left.length > 0 ? setItem(KEY, left.join(' ')) : removeItem(KEY));

const isSame = (one: string, other: string): boolean => one.toLowerCase() === other.toLowerCase();

/**
 * Who has signed up on this phone and has not passed the onboarding. They stand here before the server hears of them: the
 * answer may be lost, and then whichever log-in of theirs succeeds leads to the onboarding, after any detour.
 */
export const newMember = {
  /** The server may write the name in its own way. */
  is: (username = ''): boolean => names().some((name) => isSame(name, username)),
  /** Answers how to take it back, once, for a name that they do not get. */
  expect(username: string): () => void {
    keep([...names(), username]);
    return () => {
      const known = names();
      const place = known.findIndex((name) => isSame(name, username));
      keep(known.filter((_, index) => index !== place));
    };
  },
  forget: (username = ''): void => keep(names().filter((name) => !isSame(name, username))),
};
