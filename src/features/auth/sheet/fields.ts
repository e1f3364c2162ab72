import { isEmailValid, withoutBlanks } from '@/app/utils/text';
import { UPDATE_AUTH_FIELD, UPDATE_FORGOT_PASSWORD_STATUS } from '@/state/auth/actionTypes';
import type { AppThunk } from '@/state/types';

/** All forms share one address. What was said about a mail to it does not hold for another one. */
export const changeEmail =
  (value: string): AppThunk =>
  (dispatch, getState) => {
    const { index, forgotPasswordStatus } = getState().auth;
    if (value !== index.email && forgotPasswordStatus.submitted) {
      dispatch({ type: UPDATE_FORGOT_PASSWORD_STATUS, value: { submitted: false, success: false } });
    }
    dispatch({ type: UPDATE_AUTH_FIELD, field: 'email', value });
  };

/** How the forms keep what was typed. A password may hold blanks; keyboards add them to everything else. */
export function held(field: 'username' | 'email' | 'password', typed: string): string {
  if (field === 'password') return typed;
  return field === 'username' ? withoutBlanks(typed).toLowerCase() : withoutBlanks(typed);
}

export const toggleShowHidePassword = (): AppThunk => (dispatch, getState) => {
  dispatch({ type: UPDATE_AUTH_FIELD, field: 'showPassword', value: !getState().auth.index.showPassword });
};

/** The first rule that a text breaks, by the name of its message in both forms. */
export const emailProblem = (email: string) => (isEmailValid(email) ? undefined : 'emailInvalid');

export function passwordProblem(password: string) {
  if (password.length < 8) return 'passwordTooShort';
  return password.length > 99 ? 'passwordTooLong' : undefined;
}
