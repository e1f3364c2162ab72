import { throwIfAborted } from '@/api/cancel';
import { findOut, isRefused, Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import type { SignedInUser } from '@/platform/signIn.types';

import { fetchTokenOwner, isNobody, type TokenOwner } from '../session/fetchTokenOwner';
import { tryPassword } from './emailLogIn';
import { newMember } from './newMember';

/** How far a form has come with its sign-up. It belongs to the form and goes with it, and so do the passwords. */
export interface BegunSignUp {
  email: string;
  /** The log-in at the sign-in service; the sheet does without one. */
  user?: SignedInUser;
  /** Whatever may be the password by now, the latest first. */
  passwords: string[];
  /** Set as long as there may be an account of the form's own, which can come until then. */
  sent?: { until: number; forgetName: () => void };
}

/** Before it is sent: the answer may be lost. */
export function notePassword(begun: BegunSignUp, password: string): void {
  begun.passwords = [...new Set([password, ...begun.passwords])];
}

export interface Account extends TokenOwner {
  token: string;
  /** The one that has let the sheet in. */
  password?: string;
}

const accountOf = async (token: string): Promise<Account> => ({ ...(await fetchTokenOwner(token)), token });

/** Whose the form's log-in is at the product. Rejects while nobody can say. */
export async function findAccount({ email, user, passwords }: BegunSignUp): Promise<Account | undefined> {
  try {
    if (user) return await accountOf(await user.getIdToken());
    for (const password of passwords) {
      const token = await tryPassword({ email, password });
      if (token) return { ...(await accountOf(token)), password };
    }
  } catch (error) {
    if (!isNobody(error)) throw error;
  }
  return undefined;
}

/** The account that the form has got by what it has sent, if any. Rejects while nobody can say. */
export async function findBegun(begun: BegunSignUp, signal?: AbortSignal): Promise<Account | undefined> {
  const { sent } = begun;
  if (!sent) return undefined;
  const account = await findOut(sent.until, () => {
    throwIfAborted(signal);
    return findAccount(begun);
  });
  if (!account) {
    sent.forgetName();
    begun.sent = undefined;
  }
  return account;
}

async function rename({ _id, token }: Account, newUsername: string): Promise<void> {
  const forgetName = newMember.expect(newUsername);
  try {
    const url = `${config.api.users}${pathSegment(_id)}/update/username`;
    const { data } = await http.put(url, { newUsername }, { bearer: token });
    if (data?.success !== true) throw new Refusal('The server refuses the name');
  } catch (error) {
    if (isRefused(error)) forgetName();
    throw error;
  }
}

/** What stands in the form now counts, also for an account that an earlier try has opened: nobody has used it yet. */
export async function adopt(account: Account, begun: BegunSignUp, username: string, password: string): Promise<void> {
  const { token: bearer, password: former = password } = account;
  const isOther = account.username.toLowerCase() !== username.toLowerCase();
  // Whoever was a member before keeps their name.
  if (isOther && newMember.is(account.username)) await rename(account, username);
  if (former === password) return;
  notePassword(begun, password);
  const passwords = { password: former, newPassword: password };
  const { data } = await http.put(`${config.api.users}update/password`, passwords, { bearer });
  if (data?.success !== true) throw new Refusal('The server refuses the password');
}

/** Whether a name is only taken by what may be the form's own account. */
export const isOwnName = ({ sent }: BegunSignUp, username: string): boolean =>
  sent !== undefined && newMember.is(username);
