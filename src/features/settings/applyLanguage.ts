import { config } from '@/app/config';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { setItem } from '@/app/storage';
import { loadTexts } from '@/i18n/copy';
import { setDateLocale } from '@/i18n/dateLocale';
import { i18n } from '@/i18n/i18n';
import { marketing } from '@/platform/marketing';
import { services } from '@/services/services';
import { UPDATE_DEVICE_LANGUAGE } from '@/state/app/actionTypes';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { quietly } from '@/tracking/quietly';

const { language, appLanguage } = config.userAttributes.MoEngage;

/** From now on the app speaks this language, and whoever writes to the member knows it. */
export const applyLanguage =
  (code: LanguageCode): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await loadTexts(code);
    void i18n.changeLanguage(code);
    setDateLocale(code === 'zh' ? 'zh-cn' : code);
    void setItem('language', code);
    dispatch({ type: UPDATE_DEVICE_LANGUAGE, languageCode: code });
    quietly(() => marketing.setUserAttribute(language, code));

    const { _id } = selectViewer(getState());
    if (!_id) return;
    quietly(() => marketing.setUserAttribute(appLanguage, code));
    void dispatch(services.shared.updateProfile({ viewer: { _id }, appLanguage: code }));
  };
