import { getEntry } from '@/state/getEntry';
import type { RootState } from '@/state/types';

import { COPY } from './copy';

/** The message to show. If the log-in failed, `error` is the key of a text; after every other step, the text itself. */
export function selectSignupError(state: RootState): string | null {
  const { error } = state.signup;
  const texts = COPY[state.deviceInfo.language].logIn.errors;
  return error && (getEntry<string>(texts, error) ?? error);
}
