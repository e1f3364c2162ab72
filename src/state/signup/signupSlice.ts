import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { RESET_AUTH, UPDATE_LOG_IN_ERRORS } from '../auth/actionTypes';

export type SignupMethod = 'email' | 'apple' | 'google';

export type SignupStep = 'initial' | 'loading' | 'password-prompt' | 'signup-details' | 'error' | 'done';

interface SignupState {
  method: SignupMethod;
  state: SignupStep;
  /** A message, or the key of a text under "logIn.errors". */
  error: string | null;
}

const initialState: SignupState = { method: 'email', state: 'initial', error: null };

type LogInErrors = { type: typeof UPDATE_LOG_IN_ERRORS; value: { submit?: string } };

/** The progress of a sign-up or log-in. */
const signupSlice = createSlice({
  name: 'signup',
  initialState,
  reducers: {
    setSignupState(state, { payload }: PayloadAction<{ state: SignupStep; method?: SignupMethod }>) {
      state.state = payload.state;
      if (payload.method) state.method = payload.method;
      if (payload.state !== 'error') state.error = null;
    },
    setSignupError(state, { payload }: PayloadAction<string | null>) {
      state.state = 'error';
      state.error = payload;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(RESET_AUTH, (state) => {
        // The error stays, because the first page of the log-in shows it after the forms were reset.
        state.state = 'done';
      })
      .addCase(UPDATE_LOG_IN_ERRORS, (state, { value }: LogInErrors) => {
        state.state = 'error';
        state.error = value.submit || null;
      });
  },
});

export const { setSignupState, setSignupError } = signupSlice.actions;
export const signupReducer = signupSlice.reducer;
