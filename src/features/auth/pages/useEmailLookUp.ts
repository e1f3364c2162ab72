import { Keyboard } from 'react-native';

import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { signIn } from '@/platform/signIn';
import { useAppDispatch } from '@/state/hooks';
import { setSignupError, setSignupState } from '@/state/signup/signupSlice';

import { useAttempt } from '../useAttempt';
import { checkIfEmailExistsInMongo } from './availability';

/** The sign-in service may hide who has an account. Its list is always empty then, and the product's server decides. */
async function canLogIn(email: string, signal: AbortSignal): Promise<boolean> {
  const methods = await signIn.fetchSignInMethodsForEmail(email);
  return methods.length > 0 || checkIfEmailExistsInMongo(email, signal);
}

/** Leads a returning person to the password and a new one to the sign-up form. */
export function useEmailLookUp() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const getSignal = useAttempt();

  return async (email: string) => {
    // The keyboard would cover the error message.
    Keyboard.dismiss();
    const signal = getSignal();
    dispatch(setSignupState({ state: 'loading', method: 'email' }));
    try {
      const isKnown = await canLogIn(email, signal);
      if (signal.aborted) return;
      dispatch(setSignupState({ state: isKnown ? 'password-prompt' : 'signup-details' }));
      navigation.navigate(isKnown ? 'LogIn' : 'SignUpFormNew', { email });
    } catch {
      if (!signal.aborted) dispatch(setSignupError(t('signUp.errors.connectionError')));
    }
  };
}
