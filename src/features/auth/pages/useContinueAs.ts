import { useEffect } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { SignedInUser } from '@/platform/signIn.types';
import { noteLeftOver } from '@/services/auth/signInAccount';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { setSignupState } from '@/state/signup/signupSlice';

import { checkIfEmailExistsInMongo } from './availability';
import { provenUser } from './provenUser';

/** What the sign-up form has to know; the last two only of somebody from Apple or Google. */
export interface Arrival {
  email: string;
  uid?: string;
  providerId?: string;
}

/** Where somebody goes whom the sign-in service knows: a member is logged in, everybody else gets the form. */
export function useContinueAs() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  useEffect(() => provenUser.forget, []);

  return async (user: SignedInUser, arrival: Arrival, signal: AbortSignal, password?: string) => {
    const token = await user.getIdToken();
    const isMember = await checkIfEmailExistsInMongo(arrival.email, signal);
    if (signal.aborted) return;
    if (isMember) {
      await dispatch(services.auth.logIn({ loginData: { token }, user, signal }));
      return;
    }
    provenUser.remember(user);
    // The form asks for another one, which counts.
    if (password) noteLeftOver(arrival.email, password);
    dispatch(setSignupState({ state: 'signup-details' }));
    navigation.navigate('SignUpFormNew', arrival);
  };
}
