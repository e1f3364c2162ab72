import { useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import type { ScreenParams } from '@/navigation/screenParams';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { signIn } from '@/platform/signIn';
import { generatePassword } from '@/services/auth/generatePassword';
import { services } from '@/services/services';
import { UPDATE_SIGN_UP_ERRORS } from '@/state/auth/actionTypes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectSignupState } from '@/state/signup/selectors';
import { setSignupState } from '@/state/signup/signupSlice';
import type { AppThunk } from '@/state/types';

import { codeOf, signInErrorText } from './FirebaseErrorCodes';
import { giveUp, untilDecided, useLeaving } from './leaving';

export interface SignUpValues {
  referralCode?: string;
  username: string;
  password: string;
}

/** An address that is already in use may come from an earlier try that the product refused. */
async function openAccount(email: string, password: string) {
  try {
    return await signIn.createUserWithEmailAndPassword(email, password);
  } catch (error) {
    if (codeOf(error) !== 'auth/email-already-in-use') throw error;
    return signIn.signInWithEmailAndPassword(email, password);
  }
}

const hasLogInFailed = (): AppThunk<boolean> => (_dispatch, getState) => selectSignupState(getState()) === 'error';

/** Creates the account, at the sign-in service first unless a provider has already brought one. */
export function useSignUp({ email = '', uid, providerId }: NonNullable<ScreenParams['SignUpFormNew']>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const location = useAppSelector((state) => state.location);
  const hasLeft = useLeaving();
  const refusal = useAppSelector((state) => state.auth.signUpStatus.errors.submit);
  const [failure, setFailure] = useState<string>();
  const [hasSubmitted, setHasSubmitted] = useState(false);
  const [generatedPassword] = useState(() => (providerId ? generatePassword(24) : ''));

  /** The account is there, but nobody could be logged in: the log-in tells why and can be tried again. */
  function leaveToLogIn() {
    if (providerId) navigation.navigate('SignUpSingleAuth');
    else navigation.replace('LogIn', { email });
  }

  async function onSubmit({ username, password: typedPassword, referralCode }: SignUpValues) {
    setFailure(undefined);
    dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { submit: '' } });
    dispatch(setSignupState({ state: 'loading' }));
    try {
      const password = providerId ? generatedPassword : typedPassword;
      const firebaseUid = uid ?? (await openAccount(email, password)).uid;
      if (hasLeft()) return void dispatch(giveUp());
      setHasSubmitted(true);
      const account = { username, email, password, firebaseUid, signUpStatus: {}, location, referralCode };
      await untilDecided(dispatch(services.auth.signUp(account)));
      if (dispatch(hasLogInFailed()) && !hasLeft()) leaveToLogIn();
    } catch (error) {
      if (hasLeft()) return;
      dispatch(setSignupState({ state: 'signup-details' }));
      setFailure(signInErrorText(error, t));
    }
  }

  const problem = failure ?? (hasSubmitted && refusal ? t('signUp.errors.submitError') : undefined);
  return { onSubmit, problem };
}
