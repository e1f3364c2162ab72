import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { setItem } from '@/app/storage';
import { showSaved } from '@/components/flash/showSaved';
import { COPY } from '@/i18n/copy';
import { dialogs } from '@/platform/dialogs';
import type { AppThunk } from '@/state/types';
import { ERROR_UPDATING_VIEWER, UPDATED_USERNAME, UPDATED_VIEWER, UPDATING_VIEWER } from '@/state/users/actionTypes';

import { changeProfileField } from './changeProfileField';

interface Rename {
  _id?: string;
  newUsername?: string;
  oldUsername: string;
  language: LanguageCode;
}

/** Resolves with whether the server has accepted the new name. */
export const updateUsername =
  ({ _id, newUsername, oldUsername, language }: Rename): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!_id || !newUsername) return false;
    dispatch({ type: UPDATING_VIEWER });
    const { finalValue, isFulfilled } = await dispatch(
      changeProfileField({
        _id,
        field: 'username',
        about: 'user name',
        wanted: newUsername,
        before: oldUsername,
        // Not shown before the server has accepted it: somebody else may have the name.
        show: () => {},
        send: async (sent) => {
          const { data } = await http.put(`${config.api.users}${pathSegment(_id)}/update/username`, {
            newUsername: sent,
          });
          return data?.success === true;
        },
      }),
    );
    if (finalValue !== oldUsername) {
      await setItem('username', finalValue);
      dispatch({ type: UPDATED_USERNAME, _id, newUsername: finalValue, oldUsername });
    }
    // If another name was chosen meanwhile and refused, the member may have this one after all.
    if (!isFulfilled && finalValue !== newUsername) {
      dispatch({ type: ERROR_UPDATING_VIEWER });
      dialogs.alert(COPY[language].editProfile.errors.updateUsernameError);
      return false;
    }
    dispatch({ type: UPDATED_VIEWER });
    showSaved({ field: 'username', language });
    return true;
  };
