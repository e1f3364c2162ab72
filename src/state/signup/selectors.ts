import { COPY } from '@/i18n/copy';

import { ownEntry } from '../ownEntry';
import type { RootState } from '../types';
import type { SignupMethod, SignupStep } from './signupSlice';

export const selectSignupMethod = (state: RootState): SignupMethod => state.signup.method;

export const selectSignupState = (state: RootState): SignupStep => state.signup.state;

/** The message to show. The log-in leaves the name of a text, every other step the text itself. */
export function selectSignupError(state: RootState): string | null {
  const { error } = state.signup;
  const texts = COPY[state.deviceInfo.language].logIn.errors;
  return error && (ownEntry<string>(texts, error) ?? error);
}
