import { ignoreCancel } from '@/api/cancel';
import { selectTexts } from '@/i18n/useTexts';
import { isOwnName, type SignUpProgress } from '@/services/auth/signUpProgress';
import { services } from '@/services/services';
import {
  UPDATE_AUTH_FIELD,
  UPDATE_SIGN_UP_ERRORS,
  UPDATE_SIGN_UP_LOADING,
  UPDATE_SIGN_UP_VALIDATION,
} from '@/state/auth/actionTypes';
import type { AppThunk, RootState } from '@/state/types';

import { changeEmail, emailProblem, normalized, passwordProblem } from './fields';

/** Fields whose value only one member can have: the server has to check it. */
type UniqueField = 'username' | 'email';

export type SignUpField = UniqueField | 'password';

function usernameProblem(username: string) {
  if (!username) return 'usernameTooShort';
  return /^[a-z0-9-]{1,20}$/.test(username) ? undefined : 'usernameInvalid';
}

const problemOf = { username: usernameProblem, email: emailProblem, password: passwordProblem };

const showResult =
  (field: SignUpField, error: string, isValid: boolean): AppThunk =>
  (dispatch) => {
    dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { [field]: error } });
    dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { [field]: false } });
    dispatch({ type: UPDATE_SIGN_UP_VALIDATION, value: { [field]: isValid } });
  };

/**
 * Whether a taken text may belong to an account that this form has created itself, in an earlier try without an answer
 * (`progress`). Such a text is valid: the sign-up continues with that account.
 */
function mayBeOwn(
  field: UniqueField,
  { email, username }: Record<UniqueField, string>,
  progress: SignUpProgress,
): boolean {
  if (progress.email !== email) return false;
  return field === 'email' ? progress.sent !== undefined : isOwnName(progress, username);
}

const checkIfTaken =
  (field: UniqueField, progress: SignUpProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const fields = getState().auth.index;
    const text = fields[field];
    dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { [field]: true } });
    const [isTakenOrError, isTaken] = await services.auth.checkIfEmailOrUsernameIsTaken({ type: field, [field]: text });
    // This answer is about an older text. The new text gets its own check.
    if (getState().auth.index[field] !== text) return;

    const { errors } = selectTexts(getState()).signUp;
    if (isTakenOrError && !mayBeOwn(field, fields, progress)) {
      dispatch(showResult(field, isTaken ? errors[`${field}Taken`] : errors.connectionError, false));
      return;
    }
    // Only a hint ("Did you mean .com?"): the address is valid all the same.
    const hint = field === 'email' && /.con$/.test(text) ? errors.emailEndsWithCon : '';
    dispatch(showResult(field, hint, true));
  };

/** Validates a field and shows the result. `progress` is what earlier tries of this form may have created. */
export const validateSignUp =
  (field: SignUpField, progress: SignUpProgress): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const problem = problemOf[field](state.auth.index[field]);
    if (problem) dispatch(showResult(field, selectTexts(state).signUp.errors[problem], false));
    else if (field === 'password') dispatch(showResult(field, '', true));
    else void dispatch(checkIfTaken(field, progress));
  };

/** Validates a field, but shows no error while it is empty. */
export const validateSignUpIfFilled =
  (field: SignUpField, progress: SignUpProgress): AppThunk =>
  (dispatch, getState) =>
    dispatch(getState().auth.index[field] ? validateSignUp(field, progress) : showResult(field, '', false));

export const changeSignUp =
  (field: SignUpField, typed: string): AppThunk =>
  (dispatch) => {
    const value = normalized(field, typed);
    dispatch(field === 'email' ? changeEmail(value) : { type: UPDATE_AUTH_FIELD, field, value });
    dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { [field]: '' } });
    // The debounced check follows. Until it has ended, the form cannot be sent.
    if (field !== 'password') dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { [field]: true } });
  };

export const isSignUpReady = ({ auth }: RootState): boolean => {
  const { validated, loading } = auth.signUpStatus;
  return validated.username && validated.email && validated.password && !loading.username && !loading.email;
};

/** Repeats the checks that have failed for lack of a connection. */
const repeatFailedChecks =
  (progress: SignUpProgress): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { connectionError } = selectTexts(state).signUp.errors;
    for (const field of ['username', 'email'] as const) {
      if (state.auth.signUpStatus.errors[field] === connectionError) dispatch(validateSignUp(field, progress));
    }
  };

/** Sends the form, unless it has errors or is already being sent. */
export const submitSignUp =
  (referralCode: string, progress: SignUpProgress, signal: AbortSignal): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { location, auth } = getState();
    if (auth.signUpStatus.loading.submit) return;
    dispatch(repeatFailedChecks(progress));
    const { username, email, password } = auth.index;
    // The debounced validation, which also shows the errors, may not have seen the last letters yet.
    dispatch({ type: UPDATE_SIGN_UP_VALIDATION, value: { password: !passwordProblem(password) } });
    if (!isSignUpReady(getState())) return;

    dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { submit: '' } });
    // Another address means another sign-up, which must not continue with the account of an earlier try.
    if (progress.email !== email) Object.assign(progress, { email, passwords: [], sent: undefined });
    const account = { username, password, referralCode };
    await dispatch(services.auth.signUp({ ...account, progress, location, signal })).catch(ignoreCancel);

    if (!getState().auth.signUpStatus.errors.submit || signal.aborted) return;
    // The sign-up has failed: somebody may have taken the name meanwhile.
    for (const field of ['username', 'email', 'password'] as const) dispatch(validateSignUp(field, progress));
  };
