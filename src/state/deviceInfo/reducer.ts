/*
 * Keeps the app's language, which starts as English and changes when an update names a language
 * that the app supports.
 */
import { isSupportedLanguage, type LanguageCode } from '@/app/constants/languageCodes';
import { UPDATE_DEVICE_LANGUAGE } from '@/state/app/actionTypes';

export type DeviceInfoAction = { type: typeof UPDATE_DEVICE_LANGUAGE; languageCode: string };

interface DeviceInfoState {
  language: LanguageCode;
  fetched: boolean;
}

const initialState: DeviceInfoState = { language: 'en', fetched: false };

/** The app's language. */
export function deviceInfoReducer(state = initialState, action: DeviceInfoAction): DeviceInfoState {
  switch (action.type) {
    case UPDATE_DEVICE_LANGUAGE: {
      const { languageCode } = action;
      // An unsupported code leaves the language as it was but still sets `fetched`, which
      // therefore means only that an update came.
      return { language: isSupportedLanguage(languageCode) ? languageCode : state.language, fetched: true };
    }
    default:
      return state;
  }
}
