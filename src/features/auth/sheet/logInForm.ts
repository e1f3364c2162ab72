import { ignoreCancel } from '@/api/cancel';
import { selectTexts } from '@/i18n/useTexts';
import { services } from '@/services/services';
import { UPDATE_AUTH_FIELD, UPDATE_LOG_IN_ERRORS, UPDATE_LOG_IN_VALIDATION } from '@/state/auth/actionTypes';
import type { AppThunk, RootState } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { options } from '@/tracking/vocabulary';

import { changeEmail, emailProblem, normalized, passwordProblem } from './fields';

export type LogInField = 'email' | 'password';

const problemOf = { email: emailProblem, password: passwordProblem };

const showResult =
  (field: LogInField, error: string, isValid: boolean): AppThunk =>
  (dispatch) => {
    dispatch({ type: UPDATE_LOG_IN_ERRORS, value: { [field]: error } });
    dispatch({ type: UPDATE_LOG_IN_VALIDATION, value: { [field]: isValid } });
  };

export const validateLogIn =
  (field: LogInField): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const problem = problemOf[field](state.auth.index[field]);
    dispatch(showResult(field, problem ? selectTexts(state).logIn.errors[problem] : '', !problem));
  };

/** Validates a field, but shows no error while it is empty. */
export const validateLogInIfFilled =
  (field: LogInField): AppThunk =>
  (dispatch, getState) =>
    dispatch(getState().auth.index[field] ? validateLogIn(field) : showResult(field, '', false));

export const changeLogIn =
  (field: LogInField, typed: string): AppThunk =>
  (dispatch) => {
    const value = normalized(field, typed);
    dispatch(field === 'email' ? changeEmail(value) : { type: UPDATE_AUTH_FIELD, field, value });
    dispatch({ type: UPDATE_LOG_IN_ERRORS, value: { [field]: '' } });
    dispatch({ type: UPDATE_LOG_IN_ERRORS, value: { submit: '' } });
  };

export const isLogInReady = ({ auth }: RootState): boolean => {
  const { email, password } = auth.logInStatus.validated;
  return email && password;
};

/** Sends the form, unless it has errors or is already being sent. */
export const submitLogIn =
  (signal: AbortSignal): AppThunk =>
  (dispatch, getState) => {
    const { auth } = getState();
    if (auth.logInStatus.loading.submit) return;
    // The debounced validation may not have seen the last letters yet.
    dispatch(validateLogInIfFilled('email'));
    dispatch(validateLogInIfFilled('password'));
    if (!isLogInReady(getState())) return;

    const { email, password } = auth.index;
    dispatch({ type: UPDATE_LOG_IN_ERRORS, value: { submit: '' } });
    dispatch(services.auth.emailLogIn({ email, password, signal })).catch(ignoreCancel);
    void sendEvent({
      event: EVENT_NAMES.login.initiate,
      data: { authentication_mode: options.auth.types.email },
    });
  };
