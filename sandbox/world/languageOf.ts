import type { Person } from './rows/people';

/** The language of a text, as the server's own detection may guess it. */
export function languageOf(text: string, { appLanguage = 'en' }: Person): string[] {
  if (!/\p{Letter}/u.test(text)) return [];
  if (/[\p{Script=Hiragana}\p{Script=Katakana}]/u.test(text)) return ['ja'];
  return [/\p{Script=Han}/u.test(text) ? 'zh' : appLanguage];
}
