import { useTranslation } from '@/i18n/i18n';
import { signIn } from '@/platform/signIn';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { setSignupState } from '@/state/signup/signupSlice';

import { signInErrorText } from './FirebaseErrorCodes';
import { giveUp } from './leaving';
import { useContinueAs } from './useContinueAs';

/**
 * Logs in with a password. An account of the sign-in service that the product does not know is what
 * a refused sign-up left behind: its owner goes on with the form.
 */
export function usePasswordLogIn(email: string, showError: (message: string) => void) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectDeviceLanguage);
  const { continueAs, hasLeft } = useContinueAs();

  return async (password: string) => {
    dispatch(setSignupState({ state: 'loading', method: 'email' }));
    try {
      signIn.setLanguageCode(language);
      const user = await signIn.signInWithEmailAndPassword(email, password);
      showError('');
      await continueAs(user, { email });
    } catch (error) {
      await dispatch(giveUp());
      if (hasLeft()) return;
      dispatch(setSignupState({ state: 'password-prompt' }));
      showError(signInErrorText(error, t));
    }
  };
}
