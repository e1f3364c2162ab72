import { useState } from 'react';
import { useStore } from 'react-redux';

import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { signIn } from '@/platform/signIn';
import { generatePassword } from '@/services/auth/generatePassword';
import { services } from '@/services/services';
import { UPDATE_SIGN_UP_ERRORS } from '@/state/auth/actionTypes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectSignupState } from '@/state/signup/selectors';
import { setSignupState } from '@/state/signup/signupSlice';
import type { RootState } from '@/state/types';

import { codeOf, signInErrorText } from './FirebaseErrorCodes';
import { giveUp, untilDecided, useLeaving } from './leaving';

export interface SignUpValues {
  referralCode: string;
  username: string;
  password: string;
}

/** What the visitor brings; the last two only from Apple or Google. */
interface Arrival {
  email: string;
  uid?: string;
  providerId?: string;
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

/** What became of a sign-up, which tells it to the store alone. */
function outcomeOf(state: RootState): 'refused' | 'notLoggedIn' | 'done' {
  if (state.auth.signUpStatus.errors.submit) return 'refused';
  return selectSignupState(state) === 'error' ? 'notLoggedIn' : 'done';
}

/** Creates the account, at the sign-in service first unless a provider has already brought one. */
export function useSignUp({ email, uid, providerId }: Arrival) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const navigation = useAppNavigation();
  const location = useAppSelector((state) => state.location);
  const hasLeft = useLeaving();
  const [problem, setProblem] = useState<string>();
  const [generatedPassword] = useState(() => (providerId ? generatePassword(24) : ''));

  /** The account is there, but nobody could be logged in: the log-in tells why and can be tried again. */
  function leaveToLogIn() {
    if (providerId) navigation.navigate('SignUpSingleAuth');
    else navigation.replace('LogIn', { email });
  }

  async function onSubmit({ username, password: typedPassword, referralCode }: SignUpValues) {
    setProblem(undefined);
    dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { submit: '' } });
    dispatch(setSignupState({ state: 'loading' }));
    try {
      const password = providerId ? generatedPassword : typedPassword;
      const firebaseUid = uid ?? (await openAccount(email, password)).uid;
      if (hasLeft()) return void dispatch(giveUp());
      const account = { username, email, password, firebaseUid, location };
      await untilDecided(dispatch(services.auth.signUp({ ...account, referralCode: referralCode || undefined })));
      if (hasLeft()) return void dispatch(giveUp());
      const outcome = outcomeOf(getState());
      if (outcome === 'refused') setProblem(t('signUp.errors.submitError'));
      if (outcome === 'notLoggedIn') leaveToLogIn();
    } catch (error) {
      if (hasLeft()) return;
      dispatch(setSignupState({ state: 'signup-details' }));
      setProblem(signInErrorText(error, t));
    }
  }

  return { onSubmit, problem };
}
