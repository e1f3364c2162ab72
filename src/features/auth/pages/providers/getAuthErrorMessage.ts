import type { Translate } from '@/i18n/i18n';
import { codeOf } from '@/services/auth/signInAccount';

import { signInErrorText } from '../FirebaseErrorCodes';

/** What to show when a provider's sign-in fails; nothing when the person closed its dialog. */
export function getAuthErrorMessage(error: unknown, canceledCode: string, t: Translate): string | null {
  const code = codeOf(error);
  if (code === canceledCode) return null;
  // The messages of the sign-in service contain nothing but the code.
  if (code.startsWith('auth/')) return signInErrorText(error, t);
  return error instanceof Error ? error.message : t('firebaseAuth.errors.unknown-error');
}
