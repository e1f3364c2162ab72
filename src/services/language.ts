import { isSupportedLanguage, type LanguageCode } from '@/app/constants/languageCodes';
import { getItem } from '@/app/storage';
import { delay } from '@/app/utils/delay';
import { loadTexts } from '@/i18n/copy';
import { i18n } from '@/i18n/i18n';
import { locales } from '@/platform/locales';
import { UPDATE_DEVICE_LANGUAGE } from '@/state/app/actionTypes';
import type { AppThunk } from '@/state/types';

export const getOSLanguage = (): string => locales.preferred()[0]?.languageCode ?? '';

/** The language to start in: the chosen one, else the phone's, else English. */
export async function getLanguageFromLocalStorageOrDevice(): Promise<LanguageCode> {
  const candidates = [await getItem('language'), getOSLanguage()];
  return candidates.find(isSupportedLanguage) ?? 'en';
}

/** How long a browser waits before it tries again to fetch a language. */
const PAUSE = 5000;

/** A new object for each choice. It shows a running `switchLanguage` whether another language was chosen meanwhile. */
let latestChoice: object | undefined;

/**
 * Switches the app to a language. Resolves with false when its texts cannot be fetched. The app then keeps its present
 * language and tries again and again, unless another one is chosen meanwhile.
 */
export const switchLanguage =
  (languageCode: LanguageCode): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const choice = (latestChoice = {});
    const hasTexts = await loadTexts(languageCode);
    if (choice !== latestChoice) return true;
    if (hasTexts) {
      void i18n.changeLanguage(languageCode);
      dispatch({ type: UPDATE_DEVICE_LANGUAGE, languageCode });
    } else {
      void delay(PAUSE).then(() => choice === latestChoice && dispatch(switchLanguage(languageCode)));
    }
    return hasTexts;
  };
