import type { SignedInUser } from '@/platform/signIn.types';
import type { SignUpProgress } from '@/services/auth/signUpProgress';

type Proof = Pick<SignUpProgress, 'passwords'> & { user: SignedInUser };

let proven: Proof | undefined;

/**
 * The person who has signed in on an earlier page and goes on to the sign-up form. The params of that form prove
 * nothing: a link can name anybody's account.
 */
export const provenUser = {
  remember(proof: Proof): void {
    proven = proof;
  },
  forget(): void {
    proven = undefined;
  },
  has: (uid: string | undefined): boolean => proven !== undefined && proven.user.uid === uid,
  /** Hands the proof over to the sign-up form, which keeps it from then on. */
  take(uid: string | undefined): Proof | undefined {
    const taken = provenUser.has(uid) ? proven : undefined;
    if (taken) provenUser.forget();
    return taken;
  },
};
