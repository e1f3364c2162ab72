import { isEmailValid, withoutSpaces } from '@/app/utils/text';
import { UPDATE_AUTH_FIELD, UPDATE_FORGOT_PASSWORD_STATUS } from '@/state/auth/actionTypes';
import type { AppThunk } from '@/state/types';

/**
 * Changes the email address, which all forms share. The reset form no longer says that an email was sent: it went to
 * the old address.
 */
export const changeEmail =
  (value: string): AppThunk =>
  (dispatch, getState) => {
    const { index, forgotPasswordStatus } = getState().auth;
    if (value !== index.email && forgotPasswordStatus.submitted) {
      dispatch({ type: UPDATE_FORGOT_PASSWORD_STATUS, value: { submitted: false, success: false } });
    }
    dispatch({ type: UPDATE_AUTH_FIELD, field: 'email', value });
  };

/** The typed text as the forms keep it: without the spaces that keyboards add, except in a password. */
export function normalized(field: 'username' | 'email' | 'password', typed: string): string {
  if (field === 'password') return typed;
  return field === 'username' ? withoutSpaces(typed).toLowerCase() : withoutSpaces(typed);
}

export const toggleShowHidePassword = (): AppThunk => (dispatch, getState) => {
  dispatch({ type: UPDATE_AUTH_FIELD, field: 'showPassword', value: !getState().auth.index.showPassword });
};

/** The name of the message for the first rule that a text breaks; both forms have a text of that name. */
export const emailProblem = (email: string) => (isEmailValid(email) ? undefined : 'emailInvalid');

export function passwordProblem(password: string) {
  if (password.length < 8) return 'passwordTooShort';
  return password.length > 99 ? 'passwordTooLong' : undefined;
}
