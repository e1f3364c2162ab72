import { getLocales } from 'expo-localization';

import type { Locales } from './locales.types';

export const locales: Locales = {
  preferred: () => getLocales().map(({ languageCode }) => ({ languageCode: languageCode ?? '' })),
  // Only browsers show the app in a page.
  setPageLanguage: () => {},
};
