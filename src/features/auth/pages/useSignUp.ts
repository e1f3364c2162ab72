import { useState } from 'react';
import { useStore } from 'react-redux';

import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { generatePassword } from '@/services/auth/generatePassword';
import { ensureSignInAccount, isWrongPassword } from '@/services/auth/signInAccount';
import type { SignUpProgress } from '@/services/auth/signUpProgress';
import { services } from '@/services/services';
import { UPDATE_AUTH_FIELD, UPDATE_SIGN_UP_ERRORS } from '@/state/auth/actionTypes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { setSignupError, setSignupState } from '@/state/signup/signupSlice';
import type { RootState } from '@/state/types';

import { useAttempt } from '../useAttempt';
import { checkIfEmailExistsInMongo } from './availability';
import { signInErrorText } from './FirebaseErrorCodes';
import { provenUser } from './provenUser';
import type { SignUpFormParams } from './useContinueAs';

export interface SignUpValues {
  referralCode: string;
  username: string;
  password: string;
}

/**
 * Creates the account: first at the sign-in service, unless signing in with Apple or Google has done that, then on the
 * product's server.
 */
export function useSignUp({ email, uid, providerId }: SignUpFormParams) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { getState } = useStore<RootState>();
  const location = useAppSelector((state) => state.location);
  const getSignal = useAttempt();
  const [problem, setProblem] = useState<string>();
  const [refusals, setRefusals] = useState(0);
  const [progress] = useState<SignUpProgress>(() => ({ email, passwords: [] }));
  const [generatedPassword] = useState(() => (providerId ? generatePassword(24) : ''));

  /** The address is taken, most likely by this very person: on the log-in page they can also reset their password. */
  const leadToLogIn = () => {
    dispatch(setSignupError(t('firebaseAuth.errors.email-already-in-use')));
    navigation.navigate('LogIn', { email });
  };

  async function onSubmit({ username, password: typedPassword, referralCode }: SignUpValues) {
    const signal = getSignal();
    // Done on every submit, since the log-in page can lead back to this form with another proof.
    Object.assign(progress, provenUser.take(uid));
    setProblem(undefined);
    dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { submit: '' } });
    // Fills in the log-in form, which opens when the account was created but the first log-in failed.
    dispatch({ type: UPDATE_AUTH_FIELD, field: 'email', value: email });
    dispatch(setSignupState({ state: 'loading' }));
    try {
      const password = providerId ? generatedPassword : typedPassword;
      if (!providerId) await ensureSignInAccount(progress, password);
      const account = { username, password, referralCode: referralCode || undefined };
      await dispatch(services.auth.signUp({ ...account, progress, location, signal }));
      // `signUp` does not throw when it is refused: the error is in the store.
      if (signal.aborted || !getState().auth.signUpStatus.errors.submit) return;
      setRefusals((count) => count + 1);
      setProblem(t('signUp.errors.submitError'));
      // If an earlier try may have arrived (`sent`), the address may be taken by the account that this try has created.
      // The form then stays open for another try.
      if (!progress.sent && (await checkIfEmailExistsInMongo(email, signal).catch(() => false))) leadToLogIn();
    } catch (error) {
      if (signal.aborted) return;
      dispatch(setSignupState({ state: 'signup-details' }));
      if (isWrongPassword(error)) leadToLogIn();
      else setProblem(signInErrorText(error, t));
    }
  }

  return { progress, onSubmit, problem, refusals };
}
