import { signIn } from '@/platform/signIn';
import type { SignedInUser } from '@/platform/signIn.types';

/**
 * By address, passwords that may belong to an account which the sign-in service has and the product does not: one of the
 * two gave no answer, or refused. They stay in the memory.
 */
const leftOver = new Map<string, string[]>();

export const noteLeftOver = (email: string, password: string): void =>
  void leftOver.set(email, [password, ...(leftOver.get(email) ?? [])]);

export function codeOf(error: unknown): string {
  const { code } = Object(error) as { code?: unknown };
  return typeof code === 'string' ? code : '';
}

/** Also what a service says that hides whom it knows. */
export const isWrongPassword = (error: unknown): boolean =>
  ['auth/wrong-password', 'auth/invalid-credential'].includes(codeOf(error));

/** Whether it was opened with a password here, and not brought by a provider. */
export const hasPassword = ({ providerData }: SignedInUser): boolean =>
  providerData.every(({ providerId }) => providerId === 'password');

/** One that a provider has brought is not ours to close. */
export async function closeUser(user: SignedInUser | undefined): Promise<void> {
  if (user && hasPassword(user)) await user.delete();
}

async function openOrFind(email: string, password: string): Promise<SignedInUser> {
  const open = () => signIn.createUserWithEmailAndPassword(email, password);
  let problem: unknown;
  try {
    return await open();
  } catch (error) {
    problem = error;
  }
  if (codeOf(problem) !== 'auth/email-already-in-use') {
    noteLeftOver(email, password);
    throw problem;
  }
  for (const tried of new Set([password, ...(leftOver.get(email) ?? [])])) {
    try {
      const user = await signIn.signInWithEmailAndPassword(email, tried);
      if (tried === password) return user;
      await closeUser(user);
      return await open();
    } catch (error) {
      if (!isWrongPassword(error)) throw error;
      problem = error;
    }
  }
  throw problem;
}

/** Opens the account of a new member at the sign-in service; what is left over from an earlier try makes room. */
export async function openUser(email: string, password: string): Promise<SignedInUser> {
  const user = await openOrFind(email, password);
  leftOver.delete(email);
  return user;
}
