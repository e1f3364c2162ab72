import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { setItem } from '@/app/storage';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { SuccessDropdown } from '@/components/SuccessDropdown';
import { COPY } from '@/i18n/copy';
import { dialogs } from '@/platform/dialogs';
import type { AppThunk } from '@/state/types';
import {
  ERROR_UPDATING_VIEWER,
  UPDATED_USERNAME,
  UPDATED_VIEWER,
  UPDATING_VIEWER,
} from '@/state/users/actionTypes';

interface Rename {
  _id?: string;
  newUsername?: string;
  oldUsername: string;
  language: LanguageCode;
}

export const updateUsername =
  ({ _id, newUsername, oldUsername, language }: Rename): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!_id || !newUsername) return;
    dispatch({ type: UPDATING_VIEWER });
    try {
      const url = `${config.api.users}${pathSegment(_id)}/update/username`;
      const { data } = await http.put(url, { newUsername });
      if (data?.success !== true) throw new Error('The name was refused');
    } catch {
      dispatch({ type: ERROR_UPDATING_VIEWER });
      dialogs.alert(COPY[language].editProfile.errors.updateUsernameError);
      return;
    }
    await setItem('username', newUsername);
    dispatch({ type: UPDATED_USERNAME, _id, newUsername, oldUsername });
    dispatch({ type: UPDATED_VIEWER });
    showFlashMessage({
      renderCustomContent: () => <SuccessDropdown field="username" language={language} />,
    });
  };
