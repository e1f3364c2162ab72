import type { TextKey } from '@/i18n/textKeys';

export interface Passwords {
  current: string;
  next: string;
  /** The new password, typed a second time. */
  repeated: string;
}

export interface PasswordErrors {
  current?: TextKey;
  next?: TextKey;
  submission?: TextKey;
}

const MIN_LENGTH = 8;

/** The errors that can be found without the server. Nothing is trimmed: spaces may be part of a password. */
export function findPasswordErrors({ current, next, repeated }: Passwords): PasswordErrors {
  const errors: PasswordErrors = {};
  if (current.length < MIN_LENGTH) errors.current = 'changePassword.errors.currentPasswordTooShort';
  if (Math.min(next.length, repeated.length) < MIN_LENGTH) errors.next = 'changePassword.errors.newPasswordTooShort';
  if (next !== repeated) errors.next = 'changePassword.errors.newPasswordsDoNotMatch';
  return errors;
}
