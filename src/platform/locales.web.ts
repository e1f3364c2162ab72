/*
 * Gives the browser's languages as plain lower-case codes and sets the page's language; without a
 * document, English is the default.
 */
import type { Locales } from './locales.types';

let chosen: readonly string[] | undefined;

/** Replaces the browser's languages, for tests. */
export const setPreferredLocales = (...tags: string[]): void => {
  chosen = tags;
};

const preferredTags = () => chosen ?? (typeof document === 'undefined' ? ['en'] : navigator.languages);

export const locales: Locales = {
  // "en-GB" becomes "en", and "zh-Hant-TW" becomes "zh".
  preferred: () => preferredTags().map((tag) => ({ languageCode: tag.toLowerCase().split('-')[0] ?? '' })),
  setPageLanguage(languageCode) {
    if (typeof document !== 'undefined') document.documentElement.lang = languageCode;
  },
};
