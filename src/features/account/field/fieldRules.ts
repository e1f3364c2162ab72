import { isValidHttpUrl } from '@/app/utils/links';
import { withinLimit } from '@/app/utils/characters';
import type { TextKey } from '@/i18n/textKeys';

const textFields = ['username', 'name', 'website', 'description'] as const;
export type TextField = (typeof textFields)[number];

/** The field that a link names, or `name` if there is no such field. */
export const textFieldOf = (type: string | undefined): TextField =>
  textFields.find((field) => field === type) ?? 'name';

export const BIO_LIMIT = 200;

/** The typed text as the field keeps it: a bio is cut to its limit, and a user name has neither spaces nor capitals. */
export function normalized(field: TextField, typed: string): string {
  if (field === 'description') return withinLimit(typed, BIO_LIMIT);
  return field === 'username' ? typed.toLowerCase().replace(/\s/g, '') : typed;
}

/** The error to show while the member is typing. A web site is checked only when the form is sent. */
export function problemOf(field: TextField, text: string): TextKey | undefined {
  if (field === 'name') {
    if (!text.trim()) return 'editProfile.errors.name';
    return text.length > 99 ? 'editProfile.errors.nameLength' : undefined;
  }
  if (field !== 'username') return undefined;
  if (!text) return 'editProfile.errors.username';
  return /^[a-z\d-]{1,20}$/.test(text) ? undefined : 'editProfile.errors.usernameLength';
}

export const websiteProblemOf = (text: string): TextKey | undefined =>
  isValidHttpUrl(text.trim()) ? undefined : 'editProfile.errors.invalidWebsite';
