import { readItem, removeItem, setItem, STORAGE_KEYS } from '@/app/storage';

const KEY = STORAGE_KEYS.showOnboarding;

/** No name has a blank. */
const names = (): string[] => (readItem(KEY) ?? '').split(' ').filter(Boolean);

const isSame = (one: string, other: string): boolean => one.toLowerCase() === other.toLowerCase();

/**
 * Who has signed up on this phone and has not passed the onboarding. They stand here before the server hears of them: the
 * answer may be lost, and then whichever log-in of theirs succeeds leads to the onboarding, after any detour.
 */
export const newMember = {
  /** The server may write the name in its own way. */
  is: (username = ''): boolean => names().some((name) => isSame(name, username)),
  /** Answers how to take it back, for a name that they do not get. */
  expect(username: string): () => void {
    if (newMember.is(username)) return () => {};
    void setItem(KEY, [...names(), username].join(' '));
    return () => newMember.forget(username);
  },
  forget(username = ''): void {
    const others = names().filter((name) => !isSame(name, username));
    void (others.length > 0 ? setItem(KEY, others.join(' ')) : removeItem(KEY));
  },
};
