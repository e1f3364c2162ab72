import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { signIn } from '@/platform/signIn';
import type { ProviderCredential } from '@/platform/signIn.types';
import { logException } from '@/services/errors';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { setSignupError, setSignupState } from '@/state/signup/signupSlice';

import { checkIfEmailExistsInMongo } from '../availability';
import { giveUp, untilDecided, useLeaving } from '../leaving';
import { getAuthErrorMessage } from './getAuthErrorMessage';

interface Provider {
  method: 'apple' | 'google';
  /** The code of the error that a closed dialog gives. */
  canceledCode: string;
  /** Shows the provider's dialog. */
  askForCredential: () => Promise<ProviderCredential>;
}

/** Logs a member in, and leads everybody else to the form with what the provider told. */
export function useProviderSignIn({ method, canceledCode, askForCredential }: Provider) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const hasLeft = useLeaving();

  async function continueWithProvider() {
    const user = await signIn.signInWithCredential(await askForCredential());
    const { email, uid, providerData } = user;
    const token = await user.getIdToken();
    if (!email) throw new Error(t('simpleSignUp.validation.email.required'));
    const isMember = await checkIfEmailExistsInMongo(email);

    if (hasLeft()) await dispatch(giveUp());
    else if (isMember) await untilDecided(dispatch(services.auth.logIn({ loginData: { token } })));
    else {
      dispatch(setSignupState({ state: 'signup-details' }));
      navigation.navigate('SignUpFormNew', { email, uid, providerId: providerData[0]?.providerId ?? method });
    }
  }

  return async () => {
    dispatch(setSignupState({ state: 'loading', method }));
    try {
      await continueWithProvider();
    } catch (error) {
      await dispatch(giveUp());
      if (!hasLeft()) dispatch(setSignupError(getAuthErrorMessage(error, canceledCode, t)));
      logException(error);
    }
  };
}
