import type { Account, Person } from './rows/people';
import type { World } from './World';

const plain = (text: unknown) => String(text).trim().toLowerCase();

export const isEmailAddress = (text: unknown): text is string => /^\S+@\S+\.\S+$/.test(String(text));

export const isUsername = (name: unknown): name is string => /^[a-z\d-]{1,20}$/i.test(String(name));

/** The member with this user name, whatever its capitals. */
export const memberNamed = ({ people }: World, name: unknown): Person | undefined =>
  people.find(({ username }) => plain(username) === plain(name));

/** The member with this email address, whatever its capitals. */
export const memberWithEmail = ({ people }: World, address: unknown): Person | undefined =>
  people.find(({ email }) => plain(email) === plain(address));

/** Accounts exist before their members do, and have their addresses in lower case. */
export const accountWithEmail = ({ accounts }: World, address: unknown): Account | undefined =>
  accounts.find(({ email }) => email === plain(address));

/** As with the real service, whoever was logged in with the old password has to log in again. */
export function setPassword(account: Account, password: string): void {
  Object.assign(account, { password, failures: 0, revocations: (account.revocations ?? 0) + 1 });
}

export function openAccount({ accounts, clock, newId }: World, email: string, password?: string): Account {
  const now = clock.iso();
  const account = { email: plain(email), password, providers: {}, failures: 0, createdAt: now, lastLoginAt: now };
  return accounts.add({ _id: newId(), ...account });
}
