/** The languages that the app speaks, by the name under which its own name is found. */
export const languageCodes = {
  english: 'en',
  french: 'fr',
  spanish: 'es',
  italian: 'it',
  portuguese: 'pt',
  chinese: 'zh',
  japanese: 'ja',
} as const;

export type LanguageCode = (typeof languageCodes)[keyof typeof languageCodes];

const codes: readonly unknown[] = Object.values(languageCodes);

export const isSupportedLanguage = (code: unknown): code is LanguageCode => codes.includes(code);
