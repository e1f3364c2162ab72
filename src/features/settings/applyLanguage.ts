/*
 * Builds a thunk that stores the chosen code, switches the language, and then passes it on to
 * marketing and, for members, to the server. Storing and the server update are started without
 * waiting.
 */
import { config } from '@/app/config';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { setItem } from '@/app/storage';
import { showFailure } from '@/components/flash/showFailure';
import { i18n } from '@/i18n/i18n';
import { marketing } from '@/platform/marketing';
import { switchLanguage } from '@/services/language';
import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { quietly } from '@/tracking/quietly';

const { language, appLanguage } = config.userAttributes.MoEngage;

/** Switches the app to a language, and tells the server and the marketing service, which write to the member. */
export const applyLanguage =
  (code: LanguageCode): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    void setItem('language', code);
    // A failed switch shows a message but does not stop the steps below.
    if (!(await dispatch(switchLanguage(code)))) showFailure(i18n.t('webview.error.message'));
    quietly(() => marketing.setUserAttribute(language, code));

    // Visitors have no id, so they end here with no profile to update.
    const { _id } = selectViewer(getState());
    if (!_id) return;
    quietly(() => marketing.setUserAttribute(appLanguage, code));
    void dispatch(services.shared.updateProfile({ viewer: { _id }, appLanguage: code }));
  };
