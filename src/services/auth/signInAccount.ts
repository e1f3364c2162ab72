import { signIn } from '@/platform/signIn';
import type { SignedInUser } from '@/platform/signIn.types';

import { notePassword, type SignUpProgress } from './signUpProgress';

export function codeOf(error: unknown): string {
  const { code } = Object(error) as { code?: unknown };
  return typeof code === 'string' ? code : '';
}

/** Includes a missing password, and the code of a service that does not tell which accounts exist. */
export const isWrongPassword = (error: unknown): boolean =>
  ['auth/wrong-password', 'auth/invalid-credential', 'auth/missing-password'].includes(codeOf(error));

interface SignInResult {
  user: SignedInUser;
  password: string;
}

/** Signs in with the first of these passwords that is the right one. */
export async function signInWithAnyOf(email: string, [password = '', ...others]: string[]): Promise<SignInResult> {
  try {
    return { user: await signIn.signInWithEmailAndPassword(email, password), password };
  } catch (error) {
    if (others.length === 0 || !isWrongPassword(error)) throw error;
    return signInWithAnyOf(email, others);
  }
}

async function createOrSignIn(email: string, wanted: string, passwords: string[]): Promise<SignedInUser> {
  try {
    return await signIn.createUserWithEmailAndPassword(email, wanted);
  } catch (error) {
    if (codeOf(error) !== 'auth/email-already-in-use') throw error;
  }
  const { user, password } = await signInWithAnyOf(email, passwords);
  if (password !== wanted) await signIn.updatePassword(user, wanted);
  return user;
}

/** Makes sure that the form has an account at the sign-in service, with the password that was typed last. */
export async function ensureSignInAccount(progress: SignUpProgress, password: string): Promise<void> {
  const { email, user, passwords } = progress;
  if (user && passwords.length === 1 && passwords[0] === password) return;
  notePassword(progress, password);
  progress.user = await createOrSignIn(email, password, progress.passwords);
  progress.passwords = [password];
}
