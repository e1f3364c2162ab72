import { useState } from 'react';
import { useStore } from 'react-redux';

import { useTranslation } from '@/i18n/i18n';
import { signIn } from '@/platform/signIn';
import { generatePassword } from '@/services/auth/generatePassword';
import { services } from '@/services/services';
import { UPDATE_AUTH_FIELD, UPDATE_SIGN_UP_ERRORS } from '@/state/auth/actionTypes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { setSignupState } from '@/state/signup/signupSlice';
import type { RootState } from '@/state/types';

import { useAttempt } from '../useAttempt';
import { codeOf, signInErrorText } from './FirebaseErrorCodes';
import { provenUser } from './provenUser';
import type { Arrival } from './useContinueAs';

export interface SignUpValues {
  referralCode: string;
  username: string;
  password: string;
}

/** An address that is already in use may come from an earlier try that the product refused. */
async function openAccount(email: string, password: string, signal: AbortSignal) {
  try {
    const user = await signIn.createUserWithEmailAndPassword(email, password);
    // Whoever goes back may have mistyped the address.
    if (signal.aborted) await user.delete();
    return user;
  } catch (error) {
    if (codeOf(error) !== 'auth/email-already-in-use') throw error;
    return signIn.signInWithEmailAndPassword(email, password);
  }
}

/** Creates the account, at the sign-in service first unless a provider has already brought one. */
export function useSignUp({ email, uid, providerId }: Arrival) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const location = useAppSelector((state) => state.location);
  const attempt = useAttempt();
  const [problem, setProblem] = useState<string>();
  const [generatedPassword] = useState(() => (providerId ? generatePassword(24) : ''));

  async function onSubmit({ username, password: typedPassword, referralCode }: SignUpValues) {
    const signal = attempt();
    setProblem(undefined);
    dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { submit: '' } });
    // For the log-in that opens when the account is there and only its first log-in failed.
    dispatch({ type: UPDATE_AUTH_FIELD, field: 'email', value: email });
    dispatch(setSignupState({ state: 'loading' }));
    try {
      const password = providerId ? generatedPassword : typedPassword;
      const user = provenUser.withId(uid) ?? (await openAccount(email, password, signal));
      if (signal.aborted) return;
      const account = { username, email, password, referralCode: referralCode || undefined };
      await dispatch(services.auth.signUp({ ...account, user, location, signal }));
      if (signal.aborted) return;
      // The sign-up tells a refusal to the store alone.
      if (getState().auth.signUpStatus.errors.submit) setProblem(t('signUp.errors.submitError'));
    } catch (error) {
      if (signal.aborted) return;
      dispatch(setSignupState({ state: 'signup-details' }));
      setProblem(signInErrorText(error, t));
    }
  }

  return { onSubmit, problem };
}
