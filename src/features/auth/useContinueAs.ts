import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { SignedInUser } from '@/platform/signIn.types';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { setSignupState } from '@/state/signup/signupSlice';

import { checkIfEmailExistsInMongo } from './availability';
import { giveUp, untilDecided, useLeaving } from './leaving';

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
  const hasLeft = useLeaving();

  const continueAs = async (user: SignedInUser, arrival: Arrival) => {
    const token = await user.getIdToken();
    const isMember = await checkIfEmailExistsInMongo(arrival.email);

    if (hasLeft()) await dispatch(giveUp());
    else if (isMember) await untilDecided(dispatch(services.auth.logIn({ loginData: { token } })));
    else {
      dispatch(setSignupState({ state: 'signup-details' }));
      navigation.navigate('SignUpFormNew', arrival);
    }
  };
  return { continueAs, hasLeft };
}
