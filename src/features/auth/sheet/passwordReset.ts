import { isEmailValid } from '@/app/utils/text';
import { selectTexts } from '@/i18n/useTexts';
import { requestResetMail } from '@/services/auth/requestResetMail';
import { UPDATE_FORGOT_PASSWORD_STATUS } from '@/state/auth/actionTypes';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { changeEmail } from './fields';
import { validateLogInIfFilled } from './logInForm';

/** Merges `errors` and `loading` here, since the reducer replaces them as a whole. */
const update =
  (errors: { email?: string; submit?: string }, isLoading?: boolean): AppThunk =>
  (dispatch, getState) => {
    const { forgotPasswordStatus: status } = getState().auth;
    const loading = { ...status.loading, submit: isLoading ?? status.loading.submit };
    dispatch({ type: UPDATE_FORGOT_PASSWORD_STATUS, value: { errors: { ...status.errors, ...errors }, loading } });
  };

export const changeResetEmail =
  (typed: string): AppThunk =>
  (dispatch) => {
    dispatch(changeEmail(typed.trim()));
    dispatch(update({ email: '', submit: '' }));
    // The log-in, which is below this form, has the same address.
    dispatch(validateLogInIfFilled('email'));
  };

/** Requests the email. Resolves with an error message, or with '' after a success. */
const requestMail =
  (email: string): AppThunk<Promise<string>> =>
  async (_, getState) => {
    const { isSent, message } = await requestResetMail(email);
    return isSent ? '' : (message ?? selectTexts(getState()).forgotPassword.errors.submit);
  };

export const submitReset = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { forgotPasswordStatus, index } = getState().auth;
  const email = index.email.trim();
  if (forgotPasswordStatus.loading.submit) return;
  if (!isEmailValid(email)) {
    dispatch(update({ email: selectTexts(getState()).forgotPassword.errors.email }));
    return;
  }

  dispatch(update({ email: '', submit: '' }, true));
  const answer = dispatch(requestMail(email));
  void sendEvent({ event: EVENT_NAMES.forgotPassword.requestPasswordReset });
  const error = await answer;

  // Ignore the error if another address has been typed since.
  const isCurrent = getState().auth.index.email.trim() === email;
  dispatch(update(isCurrent ? { submit: error } : {}, false));
  const isSent = isCurrent && !error;
  dispatch({ type: UPDATE_FORGOT_PASSWORD_STATUS, value: { submitted: isSent, success: isSent } });
};
