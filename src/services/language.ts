import { isSupportedLanguage, type LanguageCode } from '@/app/constants/languageCodes';
import { getItem } from '@/app/storage';
import { locales } from '@/platform/locales';

export const getOSLanguage = (): string => locales.preferred()[0]?.languageCode ?? '';

/** The language to start in: the chosen one, else the phone's, else English. */
export async function getLanguageFromLocalStorageOrDevice(): Promise<LanguageCode> {
  const candidates = [await getItem('language'), getOSLanguage()];
  return candidates.find(isSupportedLanguage) ?? 'en';
}
