/*
 * Checks how log-in, log-out, reset and the status updates act on the auth state, which
 * `authAfter` reads from a new store after sending it the given actions. Expected values are
 * mostly taken from `untouched`, the state before any action, so they follow the initial state if
 * it changes.
 */
import { makeStore } from '../store';
import * as types from './actionTypes';
import type { AuthAction } from './reducer';

function authAfter(...actions: AuthAction[]) {
  const { dispatch, getState } = makeStore();
  actions.forEach((action) => dispatch(action));
  return getState().auth;
}

const untouched = authAfter();
/**
 * Updates of the forgotten-password status replace `loading` as a whole, so the test needs the
 * complete object to change one flag in it.
 */
const noLoading = untouched.forgotPasswordStatus.loading;
const typed = { type: types.UPDATE_AUTH_FIELD, field: 'email', value: 'ada@example.com' } as const;
const refused = { type: types.UPDATE_LOG_IN_ERRORS, value: { submit: 'submitError' } } as const;

test('the error of a refused log-in stays after a log-out, until the form is reset', () => {
  // The log-in in the middle clears the first error. The second refusal sets it again, and the
  // log-out then empties the typed fields but leaves the error.
  const afterLogOut = authAfter(typed, refused, { type: types.LOG_IN }, refused, { type: types.LOG_OUT });
  expect(afterLogOut).toMatchObject({ isLoggedIn: false, index: untouched.index });
  expect(afterLogOut.logInStatus.errors).toEqual({ username: '', email: '', password: '', submit: 'submitError' });
  expect(authAfter(typed, refused, { type: types.RESET_AUTH })).toEqual(untouched);
  // A successful log-in clears both the typed email and the error, so only the flag differs from
  // the start.
  expect(authAfter(typed, refused, { type: types.LOG_IN })).toEqual({ ...untouched, isLoggedIn: true });
});

test('each form has its own status, and updates are merged into it', () => {
  const { signUpStatus, logInStatus, forgotPasswordStatus } = authAfter(
    { type: types.UPDATE_SIGN_UP_LOADING, value: { submit: true } },
    { type: types.UPDATE_SIGN_UP_VALIDATION, value: { email: true } },
    { type: types.UPDATE_LOG_IN_LOADING, value: { email: true } },
    { type: types.UPDATE_LOG_IN_LOADING, value: { submit: true } },
    { type: types.UPDATE_FORGOT_PASSWORD_STATUS, value: { loading: { ...noLoading, submit: true } } },
    { type: types.UPDATE_FORGOT_PASSWORD_STATUS, value: { submitted: true } },
  );
  expect(signUpStatus).toMatchObject({ loading: { email: false, submit: true }, validated: { email: true } });
  // The second loading update names only `submit`, and `email` must still be true from the first.
  expect(logInStatus).toMatchObject({ loading: { email: true, submit: true }, validated: { email: false } });
  expect(forgotPasswordStatus).toMatchObject({ loading: { submit: true }, submitted: true, success: false });
});

test('both isSignUp flags change together', () => {
  // The two flags start out different, `index.isSignUp` as true and the other as false, so they
  // agree only once an update has reached both.
  const { index, isSignUp } = authAfter(
    { type: types.IS_SIGN_UP, value: true },
    { type: types.IS_SIGN_UP, value: false },
  );
  expect([index.isSignUp, isSignUp]).toEqual([false, false]);
});
