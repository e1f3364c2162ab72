import { findOut, watchDoubt } from '@/api/doubt';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { currentSession, untilLogOut } from '@/api/session/session';
import { config } from '@/app/config';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { COPY } from '@/i18n/copy';
import { NavigationService } from '@/navigation/NavigationService';
import { dialogs } from '@/platform/dialogs';
import { settings } from '@/platform/settings';
import { forgetStoredAccount } from '@/state/memberChange';
import type { ViewerRecord } from '@/state/records/user';
import type { AppAction, AppThunk } from '@/state/types';
import { DELETE_STRIPE_ACCOUNT } from '@/state/users/actionTypes';

import { logOut } from '../auth/logOut';
import { newMembers } from '../auth/newMembers';
import { memberToken } from '../session/memberSession';
import { readMember } from './readMember';

interface AccountDeletion {
  viewer: Pick<ViewerRecord, '_id' | 'username'>;
  deleteReason: string;
  reasonText?: string;
  language: LanguageCode;
  /** Starts the deletion again, for the button "Try again". */
  handleDeleteAccount: () => void;
}

type DeletionBody = Pick<AccountDeletion, 'deleteReason' | 'reasonText'> & { username: string };

/**
 * Asks the server to delete the account. Resolves with whether it is deleted: an earlier request may have done so
 * already, if its answer was lost.
 */
async function requestDeletion(id: string, body: DeletionBody, bearer: string | undefined): Promise<boolean> {
  const doubtEnds = watchDoubt();
  let until = 0;
  try {
    const { data } = await http.delete(`${config.api.v2.users}/${pathSegment(id)}`, { data: body, bearer });
    if (data?.success === true) return true;
  } catch (error) {
    until = await doubtEnds(error);
  }
  let { username } = body;
  const isGone = await findOut(until, async () => {
    const member = await readMember(id, { bearer: settings.loggedOutAccessToken });
    if (member === undefined) throw new Error('Nobody can say');
    username = member?.username ?? username;
    return member === null ? true : undefined;
  });
  if (isGone) return true;
  // The server requires the user name, which may have changed on another phone.
  return username !== body.username && requestDeletion(id, { ...body, username }, bearer);
}

/** Deletes the account and logs its member out. Resolves with whether that has worked. */
const deleteAndLogOut =
  (id: string, body: DeletionBody): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const deletion = memberToken().then((token) => requestDeletion(id, body, token));
    if (!(await untilLogOut(deletion).catch(() => false))) return false;
    await dispatch(logOut());
    forgetStoredAccount();
    newMembers.forget(body.username);
    return true;
  };

export const deleteAccount =
  ({ viewer, deleteReason, reasonText, language, handleDeleteAccount }: AccountDeletion): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!viewer._id) return;
    const texts = COPY[language].settings.deleteAccountScreen.confirmation;
    const body = { username: viewer.username, deleteReason, reasonText };
    if (!(await currentSession().delayLogOut(dispatch(deleteAndLogOut(viewer._id, body))))) {
      const buttons = [
        { text: texts.tryAgain, style: 'cancel', onPress: handleDeleteAccount },
        { text: texts.cancel, style: 'cancel' },
      ] as const;
      dialogs.alert(texts.errorAlert, '', [...buttons], { cancelable: false });
      return;
    }
    NavigationService.reset({ name: 'Main' });
    dialogs.alert(texts.accountDeleted, '', [{ text: 'OK', style: 'cancel' }], { cancelable: false });
  };

export const deleteStripeAccountAction = (): AppAction => ({ type: DELETE_STRIPE_ACCOUNT });
