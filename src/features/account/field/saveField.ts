import { marketing } from '@/platform/marketing';
import { users } from '@/services/users';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { quietly } from '@/tracking/quietly';
import { screens } from '@/tracking/vocabulary';

import { saveProfileField, trackSubmission } from '../saveProfileField';
import type { TextField } from './fieldRules';

const rename =
  (newUsername: string): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { _id, username: oldUsername = '' } = selectViewer(getState());
    return dispatch(
      users.updateUsername({ _id, newUsername, oldUsername, language: selectDeviceLanguage(getState()) }),
    );
  };

/** Saves one text of the profile, and returns whether the server has accepted it. */
export const saveField =
  (field: TextField, value: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    trackSubmission(screens.editProfileField, { [field]: value });
    const isSaved = await dispatch(field === 'username' ? rename(value) : saveProfileField(field, value));
    if (isSaved && field === 'name') quietly(() => marketing.setUserFirstName(value));
    if (isSaved && field === 'username') quietly(() => marketing.setUserName(value));
    return isSaved;
  };
