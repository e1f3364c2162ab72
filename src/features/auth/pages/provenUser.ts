import type { SignedInUser } from '@/platform/signIn.types';

let proven: SignedInUser | undefined;

/** Who has signed in with Apple or Google and goes on to the sign-up form. A link can name anybody's account. */
export const provenUser = {
  remember(user: SignedInUser): void {
    proven = user;
  },
  forget(): void {
    proven = undefined;
  },
  withId: (uid: string | undefined): SignedInUser | undefined => (proven?.uid === uid ? proven : undefined),
};
