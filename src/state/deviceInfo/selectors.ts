import type { LanguageCode } from '@/i18n/languageCodes';

import type { RootState } from '../types';

export const selectDeviceLanguage = (state: RootState): LanguageCode => state.deviceInfo.language;
