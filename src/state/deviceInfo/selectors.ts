/*
 * Reads the app's language, `en` until a supported one arrives.
 */
import type { LanguageCode } from '@/app/constants/languageCodes';

import type { RootState } from '../types';

export const selectDeviceLanguage = (state: RootState): LanguageCode => state.deviceInfo.language;
