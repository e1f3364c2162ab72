import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { SignedInUser } from '@/platform/signIn.types';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { setSignupState } from '@/state/signup/signupSlice';

import { checkIfEmailExistsInMongo } from './availability';
import { provenUser } from './provenUser';

/** What the sign-up form has to know; the last only of somebody from Apple or Google. */
export interface Arrival {
  email: string;
  /** The log-in that an earlier page has opened. */
  uid?: string;
  providerId?: string;
}

/** Where somebody goes who has signed in: a member is logged in, everybody else gets the form, for that same log-in. */
export function useContinueAs() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();

  return async (user: SignedInUser, { email, providerId }: Arrival, signal: AbortSignal, passwords: string[] = []) => {
    const token = await user.getIdToken();
    const openForm = () => {
      provenUser.remember({ user, passwords });
      dispatch(setSignupState({ state: 'signup-details' }));
      navigation.navigate('SignUpFormNew', { email, uid: user.uid, ...(providerId && { providerId }) });
    };
    // Whoever has given a password is known by their token alone.
    const isNew = providerId !== undefined && !(await checkIfEmailExistsInMongo(email, signal));
    if (signal.aborted) return;
    const onNobody = providerId ? undefined : openForm;
    if (isNew) openForm();
    else await dispatch(services.auth.logIn({ loginData: { token }, user, signal, onNobody }));
  };
}
