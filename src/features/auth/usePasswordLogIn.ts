import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { signIn } from '@/platform/signIn';
import { services } from '@/services/services';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { setSignupState } from '@/state/signup/signupSlice';

import { checkIfEmailExistsInMongo } from './availability';
import { signInErrorText } from './FirebaseErrorCodes';
import { giveUp, untilDecided, useLeaving } from './leaving';

/**
 * Logs in with a password. An account of the sign-in service that the product does not know is what
 * a refused sign-up left behind: its owner goes on with the form.
 */
export function usePasswordLogIn(email: string, showError: (message: string) => void) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const language = useAppSelector(selectDeviceLanguage);
  const hasLeft = useLeaving();

  async function logIn(password: string) {
    signIn.setLanguageCode(language);
    const user = await signIn.signInWithEmailAndPassword(email, password);
    const token = await user.getIdToken();
    showError('');
    const isMember = await checkIfEmailExistsInMongo(email);

    if (hasLeft()) await dispatch(giveUp());
    else if (isMember) await untilDecided(dispatch(services.auth.logIn({ loginData: { token } })));
    else {
      dispatch(setSignupState({ state: 'signup-details' }));
      navigation.navigate('SignUpFormNew', { email });
    }
  }

  return async (password: string) => {
    dispatch(setSignupState({ state: 'loading', method: 'email' }));
    try {
      await logIn(password);
    } catch (error) {
      await dispatch(giveUp());
      if (hasLeft()) return;
      dispatch(setSignupState({ state: 'password-prompt' }));
      showError(signInErrorText(error, t));
    }
  };
}
