/** The languages of the app, by the keys of their names in the text tables. */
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
