import { isValidHttpUrl } from '@/app/utils/links';
import { withinLimit } from '@/app/utils/characters';
import type { TextKey } from '@/i18n/textKeys';

const textFields = ['username', 'name', 'website', 'description'] as const;
export type TextField = (typeof textFields)[number];

/** An address can name any field. */
export const textFieldOf = (type: string | undefined): TextField =>
  textFields.find((field) => field === type) ?? 'name';

export const BIO_LIMIT = 200;

/** How a field holds what was typed. */
export function held(field: TextField, typed: string): string {
  if (field === 'description') return withinLimit(typed, BIO_LIMIT);
  return field === 'username' ? typed.toLowerCase().replace(/\s/g, '') : typed;
}

/** What is wrong with a text as soon as it stands there. A web site is looked at when it is sent. */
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
