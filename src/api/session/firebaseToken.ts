import { signIn } from '@/platform/signIn';

/** The ID token of the member who is signed in at the sign-in service, or null. `renew` always fetches a new one. */
export async function fetchFirebaseToken(renew = false): Promise<string | null> {
  let user;
  try {
    await signIn.ready();
    user = signIn.currentUser();
  } catch {
    throw new Error('Error getting firebase token');
  }
  return user ? user.getIdToken(renew) : null;
}

/** Signs the member out at the sign-in service only. `leaveSession` does the whole log-out. */
export const logout = (): Promise<void> => signIn.signOut();

/** Error codes after which the service will never give this member a token again. All other failures may pass. */
const finalCodes = [
  'user-disabled',
  'user-not-found',
  'user-token-expired',
  'invalid-user-token',
  'invalid-refresh-token',
];

export const isAccountGone = (error: unknown): boolean =>
  finalCodes.some((ending) => Object(error).code === `auth/${ending}`);
