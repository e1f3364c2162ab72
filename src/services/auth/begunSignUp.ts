import { isAxiosError } from 'axios';

import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { signIn } from '@/platform/signIn';
import type { SignedInUser } from '@/platform/signIn.types';

import { fetchTokenOwner } from '../session/fetchTokenOwner';
import { fetchToken } from './emailLogIn';
import { newMember } from './newMember';
import { closeUser, codeOf, hasPassword, noteLeftOver } from './signInAccount';

/** A try to sign up, with what leads to its account. */
export interface Attempt {
  username: string;
  email: string;
  password: string;
  /** The person's account at the sign-in service; the sheet does without one. */
  user?: SignedInUser;
}

export interface Account {
  _id: string;
  username: string;
  token: string;
}

/** Nobody knows yet whether it has led to an account. Its password stays in the memory. */
let begun: Attempt | undefined;

export const begunWith = (email: string): Attempt | undefined => (begun?.email === email ? begun : undefined);

/** Whether the server knows nobody by these credentials, and not just gives no answer. */
function isNobody(error: unknown): boolean {
  if (isAxiosError(error)) return [401, 403, 404].includes(error.response?.status ?? 0);
  return codeOf(error) !== 'auth/network-request-failed';
}

/** The account that the product has for these people: null when it has none, nothing when nobody can say. */
async function findAccount({ email, password, user }: Attempt): Promise<Account | null | undefined> {
  try {
    const [error, answer] = user ? [null, { token: await user.getIdToken() }] : await fetchToken({ email, password });
    if (!answer) return error === 'submitError' ? undefined : null;
    return { token: answer.token, ...(await fetchTokenOwner(answer.token)) };
  } catch (error) {
    return isNobody(error) ? null : undefined;
  }
}

/**
 * What has become of a try whose answer did not say that there is an account. Where there is none, its account at the
 * sign-in service goes as well, so that the next try may choose another password.
 */
export async function settle(attempt: Attempt): Promise<Account | null | undefined> {
  begun = attempt;
  const account = await findAccount(attempt);
  if (account !== undefined) begun = undefined;
  if (account === null) await closeUser(attempt.user).catch(() => noteLeftOver(attempt.email, attempt.password));
  return account;
}

/**
 * What stands in the form now counts, also for an account that an earlier try has made: nobody has used it yet. Rejects
 * when the name cannot be had.
 */
export async function adopt(account: Account, former: Attempt, { username, email, password }: Attempt) {
  const { _id, token: bearer } = account;
  begun = former;
  if (account.username !== username) {
    const url = `${config.api.users}${pathSegment(_id)}/update/username`;
    const { data } = await http.put(url, { newUsername: username }, { bearer });
    if (data?.success !== true) throw new Error('The server refuses the name');
    newMember.expect(username);
  }
  let { user } = former;
  // What a provider's user has got was never typed.
  if (former.password !== password && (!user || hasPassword(user))) {
    const passwords = { password: former.password, newPassword: password };
    await http.put(`${config.api.users}update/password`, passwords, { bearer });
    // It has ended the log-in that was made with the old one.
    user &&= await signIn.signInWithEmailAndPassword(email, password);
  }
  begun = undefined;
  return { token: (await user?.getIdToken()) ?? account.token, user };
}
