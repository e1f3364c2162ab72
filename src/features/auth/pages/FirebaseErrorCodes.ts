import { isAxiosError } from 'axios';

import type { Translate } from '@/i18n/i18n';
import { isTextKey } from '@/i18n/textKeys';
import { codeOf, isWrongPassword } from '@/services/auth/signInAccount';

/** The sign-in service's error codes and the names of their texts. */
export const FirebaseErrorCodes = {
  'auth/email-already-in-use': 'email-already-in-use',
  'auth/invalid-custom-token': 'invalid-custom-token',
  'auth/custom-token-mismatch': 'custom-token-mismatch',
  'auth/invalid-email': 'invalid-email',
  'auth/wrong-password': 'wrong-password',
  'auth/user-mismatch': 'user-mismatch',
  'auth/requires-recent-login': 'requires-recent-login',
  'auth/account-exists-with-different-credential': 'account-exists-with-different-credential',
  'auth/credential-already-in-use': 'credential-already-in-use',
  'auth/user-disabled': 'user-disabled',
  'auth/user-token-expired': 'user-token-expired',
  'auth/user-not-found': 'user-not-found',
  'auth/invalid-user-token': 'invalid-user-token',
  'auth/weak-password': 'weak-password',
  'auth/operation-not-allowed': 'operation-not-allowed',
  'auth/network-request-failed': 'network-request-failed',
  'auth/internal-error': 'internal-error',
  'auth/too-many-requests': 'too-many-requests',
} as const;

/** The message for a sign-in that failed at the sign-in service, or because the product's servers did not answer. */
export function signInErrorText(error: unknown, t: Translate): string {
  if (isAxiosError(error)) return t('signUp.errors.connectionError');
  const code = isWrongPassword(error) ? 'auth/wrong-password' : codeOf(error);
  const name = Object.entries(FirebaseErrorCodes).find(([known]) => known === code)?.[1];
  const key = `firebaseAuth.errors.${name}`;
  return t(isTextKey(key) ? key : 'firebaseAuth.errors.unknown-error');
}
