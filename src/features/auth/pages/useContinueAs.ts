import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { SignedInUser } from '@/platform/signIn.types';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { setSignupState } from '@/state/signup/signupSlice';

import { checkIfEmailExistsInMongo } from './availability';
import { provenUser } from './provenUser';

/** The params of the sign-up form; `providerId` is only there for people who sign in with Apple or Google. */
export interface SignUpFormParams {
  email: string;
  /** The id at the sign-in service of somebody who has signed in on an earlier page. */
  uid?: string;
  providerId?: string;
}

/**
 * Continues after a sign-in: logs a member in, and opens the sign-up form for anybody else. After a sign-in by password,
 * `passwords` passes that password on to the form.
 */
export function useContinueAs() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();

  return async (
    user: SignedInUser,
    { email, providerId }: SignUpFormParams,
    signal: AbortSignal,
    passwords: string[] = [],
  ) => {
    const token = await user.getIdToken();
    const openForm = () => {
      provenUser.remember({ user, passwords });
      dispatch(setSignupState({ state: 'signup-details' }));
      navigation.navigate('SignUpFormNew', { email, uid: user.uid, ...(providerId && { providerId }) });
    };
    // After a sign-in by password, the address is not looked up: `logIn` calls `onNobody` if there is no such member.
    const isNew = providerId !== undefined && !(await checkIfEmailExistsInMongo(email, signal));
    if (signal.aborted) return;
    const onNobody = providerId ? undefined : openForm;
    if (isNew) openForm();
    else await dispatch(services.auth.logIn({ loginData: { token }, user, signal, onNobody }));
  };
}
