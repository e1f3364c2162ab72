import type { RootState } from '../types';
import type { SignupMethod, SignupStep } from './signupSlice';

export const selectSignupMethod = (state: RootState): SignupMethod => state.signup.method;

export const selectSignupState = (state: RootState): SignupStep => state.signup.state;
