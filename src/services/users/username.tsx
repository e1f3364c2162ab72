/*
 * Renames a member on the server first, and touches storage and state only once the name is
 * accepted. If the request fails, the owner of the session's token is looked up to learn whether
 * the rename went through all the same.
 */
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
import { ERROR_UPDATING_VIEWER, UPDATED_USERNAME, UPDATED_VIEWER, UPDATING_VIEWER } from '@/state/users/actionTypes';

import { fetchTokenOwner } from '../session/fetchTokenOwner';

interface Rename {
  _id?: string;
  newUsername?: string;
  oldUsername: string;
  language: LanguageCode;
}

/** Whether the name is the member's already, although the answer that said so was lost. */
async function isNameTaken(newUsername: string, token: string): Promise<boolean> {
  // A failed look-up gives undefined, which never equals the new name, so the rename then counts
  // as refused.
  const owner = await fetchTokenOwner(token).catch(() => undefined);
  return owner?.username === newUsername;
}

/** Answers whether the server has taken the new name. */
export const updateUsername =
  ({ _id, newUsername, oldUsername, language }: Rename): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!_id || !newUsername) return false;
    dispatch({ type: UPDATING_VIEWER });
    const url = `${config.api.users}${pathSegment(_id)}/update/username`;
    // The second handler runs only when the request itself fails. An answer without `success:
    // true` is final and leads to no look-up.
    const isAccepted = await http.put(url, { newUsername }).then(
      ({ data }) => data?.success === true,
      () => isNameTaken(newUsername, getState().token ?? ''),
    );
    // The state still holds the old name here, so there is nothing to undo.
    if (!isAccepted) {
      dispatch({ type: ERROR_UPDATING_VIEWER });
      dialogs.alert(COPY[language].editProfile.errors.updateUsernameError);
      return false;
    }
    // The stored name is written before the state changes, and the success message comes last.
    await setItem('username', newUsername);
    dispatch({ type: UPDATED_USERNAME, _id, newUsername, oldUsername });
    dispatch({ type: UPDATED_VIEWER });
    showFlashMessage({
      renderCustomContent: () => <SuccessDropdown field="username" language={language} />,
    });
    return true;
  };
