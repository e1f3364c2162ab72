import { signIn } from '@/platform/signIn';

/** The ID token of whoever is signed in at the sign-in service, or null. */
export async function fetchFirebaseToken(): Promise<string | null> {
  let user;
  try {
    await signIn.ready();
    user = signIn.currentUser();
  } catch {
    throw new Error('Error getting firebase token');
  }
  return user ? user.getIdToken() : null;
}

export const logout = (): Promise<void> => signIn.signOut();
