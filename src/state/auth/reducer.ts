/*
 * Holds what is typed into the auth forms, whether the member is logged in, whether the modal is
 * open, and a separate status for sign-up, log-in and the forgotten password. The combined
 * reducers all see each action, so one `LOG_IN` sets the flag, empties the fields and resets the
 * three statuses together. `LOG_OUT` clears the flag and the fields but leaves the statuses alone.
 * The status updates carry only what changes and are merged into the state of their own form.
 */
import { combineReducers } from '@reduxjs/toolkit';

import * as types from './actionTypes';
import { type FormStatus, untouchedForm, withFields } from './formStatus';

interface AuthFields {
  id: string;
  username: string;
  email: string;
  password: string;
  isSignUp: boolean;
  showPassword: boolean;
}

/**
 * Makes one pair of `field` and `value` for each field and joins the pairs into a union.
 * `showPassword` therefore accepts only a boolean and `email` only a string, which `field: keyof
 * AuthFields` beside a union of all value types would not ensure.
 */
type FieldChange = { [Field in keyof AuthFields]: { field: Field; value: AuthFields[Field] } }[keyof AuthFields];

export type AuthAction =
  | { type: typeof types.LOG_IN | typeof types.LOG_OUT | typeof types.RESET_AUTH }
  | { type: typeof types.IS_SIGN_UP | typeof types.HANDLE_AUTH_MODAL; value: boolean }
  | ({ type: typeof types.UPDATE_AUTH_FIELD } & FieldChange)
  | {
      type: typeof types.UPDATE_SIGN_UP_ERRORS | typeof types.UPDATE_LOG_IN_ERRORS;
      value: Partial<FormStatus['errors']>;
    }
  | {
      type: typeof types.UPDATE_SIGN_UP_LOADING | typeof types.UPDATE_LOG_IN_LOADING;
      value: Partial<FormStatus['loading']>;
    }
  | {
      type: typeof types.UPDATE_SIGN_UP_VALIDATION | typeof types.UPDATE_LOG_IN_VALIDATION;
      value: Partial<FormStatus['validated']>;
    }
  | { type: typeof types.UPDATE_FORGOT_PASSWORD_STATUS; value: Partial<FormStatus> };

const noFields: AuthFields = {
  id: '',
  username: '',
  email: '',
  password: '',
  isSignUp: true,
  showPassword: false,
};

/** What is typed into the forms. */
function index(state = noFields, action: AuthAction): AuthFields {
  switch (action.type) {
    case types.UPDATE_AUTH_FIELD:
      return { ...state, [action.field]: action.value };
    case types.IS_SIGN_UP:
      return { ...state, isSignUp: action.value };
    case types.LOG_IN:
    case types.LOG_OUT:
    case types.RESET_AUTH:
      // The typed password is dropped as well, so it does not stay in this state after a log-in or
      // log-out.
      return noFields;
    default:
      return state;
  }
}

/**
 * `RESET_AUTH` is not handled here: resetting the forms does not log the member out.
 */
function isLoggedIn(state = false, action: AuthAction): boolean {
  switch (action.type) {
    case types.LOG_IN:
      return true;
    case types.LOG_OUT:
      return false;
    default:
      return state;
  }
}

const isModalActive = (state = false, action: AuthAction): boolean =>
  action.type === types.HANDLE_AUTH_MODAL ? action.value : state;

/** Changes together with `index.isSignUp`, which starts as true. No screen reads either of them yet. */
const isSignUp = (state = false, action: AuthAction): boolean =>
  action.type === types.IS_SIGN_UP ? action.value : state;

function signUpStatus(state = untouchedForm, action: AuthAction): FormStatus {
  switch (action.type) {
    case types.UPDATE_SIGN_UP_ERRORS:
      // Only the named fields change. `{ email: 'x' }` leaves the errors of `username`, `password`
      // and `submit` as they were, so an error goes away only when it is overwritten, for example
      // with an empty string, or when the form is reset.
      return withFields(state, 'errors', action.value);
    case types.UPDATE_SIGN_UP_LOADING:
      return withFields(state, 'loading', action.value);
    case types.UPDATE_SIGN_UP_VALIDATION:
      return withFields(state, 'validated', action.value);
    case types.LOG_IN:
    case types.RESET_AUTH:
      return untouchedForm;
    default:
      return state;
  }
}

function logInStatus(state = untouchedForm, action: AuthAction): FormStatus {
  switch (action.type) {
    case types.UPDATE_LOG_IN_ERRORS:
      return withFields(state, 'errors', action.value);
    case types.UPDATE_LOG_IN_LOADING:
      return withFields(state, 'loading', action.value);
    case types.UPDATE_LOG_IN_VALIDATION:
      return withFields(state, 'validated', action.value);
    // `LOG_OUT` is absent from these cases, so the error of a refused log-in can still be shown
    // when a log-out follows it. Adding it here would wipe that message.
    case types.LOG_IN:
    case types.RESET_AUTH:
      return untouchedForm;
    default:
      return state;
  }
}

function forgotPasswordStatus(state = untouchedForm, action: AuthAction): FormStatus {
  switch (action.type) {
    case types.UPDATE_FORGOT_PASSWORD_STATUS:
      // This merge is one level deep, unlike `withFields`. A given `loading`, `errors` or
      // `validated` replaces the whole part, so the sender must pass all four of its fields, while
      // `{ submitted: true }` leaves the other parts alone.
      return { ...state, ...action.value };
    case types.LOG_IN:
    case types.RESET_AUTH:
      return untouchedForm;
    default:
      return state;
  }
}

/** The log-in and sign-up forms. */
export const authReducer = combineReducers({
  index,
  isLoggedIn,
  isModalActive,
  isSignUp,
  signUpStatus,
  logInStatus,
  forgotPasswordStatus,
});
