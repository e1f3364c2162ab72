import { logException } from '@/api/errors';
import { useTranslation } from '@/i18n/i18n';
import { signIn } from '@/platform/signIn';
import type { ProviderCredential } from '@/platform/signIn.types';
import { useAppDispatch } from '@/state/hooks';
import { setSignupError, setSignupState } from '@/state/signup/signupSlice';

import { useAttempt } from '../../useAttempt';
import { useContinueAs } from '../useContinueAs';
import { getAuthErrorMessage } from './getAuthErrorMessage';

interface Provider {
  method: 'apple' | 'google';
  /** The error code when the person closes the dialog. */
  canceledCode: string;
  /** Shows the provider's dialog. */
  askForCredential: () => Promise<ProviderCredential>;
}

/** Signs in with Apple or Google: logs a member in, and leads anybody else to the sign-up form. */
export function useProviderSignIn({ method, canceledCode, askForCredential }: Provider) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const getSignal = useAttempt();
  const continueAs = useContinueAs();

  return async () => {
    const signal = getSignal();
    dispatch(setSignupState({ state: 'loading', method }));
    try {
      const user = await signIn.signInWithCredential(await askForCredential());
      if (signal.aborted) return;
      const { email, providerData } = user;
      if (!email) throw new Error(t('simpleSignUp.validation.email.required'));
      await continueAs(user, { email, providerId: providerData[0]?.providerId ?? method }, signal);
    } catch (error) {
      if (signal.aborted) return;
      dispatch(setSignupError(getAuthErrorMessage(error, canceledCode, t)));
      logException(error);
    }
  };
}
