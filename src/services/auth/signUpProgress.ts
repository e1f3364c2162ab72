import { throwIfAborted } from '@/api/cancel';
import { findOut, isRefused, Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import type { SignedInUser } from '@/platform/signIn.types';

import { fetchTokenOwner, isNobody, type TokenOwner } from '../session/fetchTokenOwner';
import { tryPassword } from './emailLogIn';
import { newMembers } from './newMembers';

/** How far a sign-up has come. It is kept with its form and nowhere else, since it holds passwords. */
export interface SignUpProgress {
  email: string;
  /** The account at the sign-in service. The sheet creates none. */
  user?: SignedInUser;
  /** Every password that the account may have by now, the latest first. */
  passwords: string[];
  /** Set while a request of this form may have created an account. It can still do that until `until` (server time). */
  sent?: { until: number; forgetName: () => void };
}

/** Call this before a password is sent: the server may accept it, and the answer get lost. */
export function notePassword(progress: SignUpProgress, password: string): void {
  progress.passwords = [...new Set([password, ...progress.passwords])];
}

export interface Account extends TokenOwner {
  token: string;
  /** The password that worked, where the account was found by trying them. */
  password?: string;
}

const accountOf = async (token: string): Promise<Account> => ({ ...(await fetchTokenOwner(token)), token });

/** The account that belongs to this form's e-mail address and password, if any. Rejects without a clear answer. */
export async function findAccount({ email, user, passwords }: SignUpProgress): Promise<Account | undefined> {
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

/** The account that an earlier try of this form has created, if any. Rejects without a clear answer. */
export async function findCreatedAccount(progress: SignUpProgress, signal?: AbortSignal): Promise<Account | undefined> {
  const { sent } = progress;
  if (!sent) return undefined;
  const account = await findOut(sent.until, () => {
    throwIfAborted(signal);
    return findAccount(progress);
  });
  if (!account) {
    sent.forgetName();
    progress.sent = undefined;
  }
  return account;
}

async function rename({ _id, token }: Account, newUsername: string): Promise<void> {
  const forgetName = newMembers.expect(newUsername);
  try {
    const url = `${config.api.users}${pathSegment(_id)}/update/username`;
    const { data } = await http.put(url, { newUsername }, { bearer: token });
    if (data?.success !== true) throw new Refusal('The server refuses the name');
  } catch (error) {
    if (isRefused(error)) forgetName();
    throw error;
  }
}

/** Changes the name and the password of an account from an earlier try to what the form says now. */
export async function matchAccountToForm(
  account: Account,
  progress: SignUpProgress,
  username: string,
  password: string,
): Promise<void> {
  const { token: bearer, password: currentPassword = password } = account;
  const hasOtherName = account.username.toLowerCase() !== username.toLowerCase();
  // Only a new account is renamed. An older member may have typed their own password here.
  if (hasOtherName && newMembers.has(account.username)) await rename(account, username);
  if (currentPassword === password) return;
  notePassword(progress, password);
  const passwords = { password: currentPassword, newPassword: password };
  const { data } = await http.put(`${config.api.users}update/password`, passwords, { bearer });
  if (data?.success !== true) throw new Refusal('The server refuses the password');
}

/** Whether a taken name may belong to the account that this form has opened itself. */
export const isOwnName = ({ sent }: SignUpProgress, username: string): boolean =>
  sent !== undefined && newMembers.has(username);
