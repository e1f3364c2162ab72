import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { currentSession } from '@/api/session/session';
import { config } from '@/app/config';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { COPY } from '@/i18n/copy';
import { failureKey } from '@/i18n/failureKey';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { dialogs } from '@/platform/dialogs';
import { restartApp } from '@/platform/restart';
import { settings } from '@/platform/settings';
import { forgetStoredAccount } from '@/state/memberChange';
import type { ViewerRecord } from '@/state/records/user';
import type { AppAction, AppThunk } from '@/state/types';
import { DELETE_STRIPE_ACCOUNT } from '@/state/users/actionTypes';

import { logOut } from '../auth/logOut';
import { memberToken } from '../session/memberSession';
import { retryFetchViewer } from './viewer';
import { readMember } from './whatStands';

interface AccountDeletion {
  viewer: Pick<ViewerRecord, '_id' | 'username'>;
  deleteReason: string;
  reasonText?: string;
  language: LanguageCode;
  /** Starts the deletion again, as the screen does it. */
  handleDeleteAccount: () => void;
}

type Farewell = Pick<AccountDeletion, 'deleteReason' | 'reasonText'> & { username: string };

/** Answers whether the account is gone, by this request or by one whose answer was lost. */
async function requestDeletion(id: string, body: Farewell): Promise<boolean> {
  const url = `${config.api.v2.users}/${pathSegment(id)}`;
  const answer = await http.delete(url, { data: body, bearer: await memberToken() }).catch(() => undefined);
  if (answer?.data?.success === true) return true;
  const member = await readMember(id, { bearer: settings.loggedOutAccessToken });
  if (!member) return member === null;
  // The server wants to hear the name, which may have changed on another phone.
  const { username } = member;
  return username !== body.username && requestDeletion(id, { ...body, username });
}

/** The member goes with their account; answers whether they do. */
const leaveForGood =
  (id: string, body: Farewell): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!(await requestDeletion(id, body))) return false;
    await dispatch(logOut());
    forgetStoredAccount();
    return true;
  };

export const deleteAccount =
  ({ viewer, deleteReason, reasonText, language, handleDeleteAccount }: AccountDeletion): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!viewer._id) return;
    const texts = COPY[language].settings.deleteAccountScreen.confirmation;
    const body = { username: viewer.username, deleteReason, reasonText };
    if (!(await currentSession().decide(dispatch(leaveForGood(viewer._id, body))))) {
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

const changeBlock = async (viewerID: string, change: 'block' | 'unblock', id: string): Promise<boolean> => {
  try {
    const { data } = await http.patch(`${config.api.v2.users}/${pathSegment(viewerID)}/${change}`, { id });
    if (!isRefusal(data)) return true;
  } catch {
    // Only the answer may have been lost.
  }
  const blocked = (await readMember(viewerID))?.blockedUsers;
  return blocked !== undefined && blocked.includes(id) === (change === 'block');
};

const tellFailure = () => dialogs.alert(i18n.t(failureKey()));

interface Block {
  viewerID?: string;
  userID?: string;
  /** The route on which the viewer has said so. */
  from?: string | null;
}

/**
 * After a block everything is read anew, so that the blocked member is gone from every screen. Answers whether the
 * server has taken it.
 */
export const updateBlockedUsers =
  ({ viewerID, userID, from = NavigationService.getRouteName() }: Block): AppThunk<Promise<boolean>> =>
  async () => {
    if (!viewerID || !userID) return false;
    const isBlocked = await changeBlock(viewerID, 'block', userID);
    if (!isBlocked) tellFailure();
    else if (NavigationService.getRouteName() === from) restartApp();
    // Whoever has gone on meanwhile may be writing something.
    else NavigationService.leadFromHome(restartApp);
    return isBlocked;
  };

interface Unblock {
  viewer: Pick<ViewerRecord, '_id' | 'streamId'>;
  user: { id: string };
  /** Lifts the chat's own block between the two. Nobody may have told the chat's name for the other member. */
  callback: (viewerStreamId: string | undefined, userStreamId: string | undefined) => void;
}

/** Answers whether the server has lifted the block. */
export const unblockBlockedUsers =
  ({ viewer, user, callback }: Unblock): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!viewer._id || !user.id) return false;
    if (!(await changeBlock(viewer._id, 'unblock', user.id))) {
      tellFailure();
      return false;
    }
    void dispatch(retryFetchViewer());
    callback(viewer.streamId, (await readMember(user.id))?.streamId);
    return true;
  };

export const deleteStripeAccountAction = (): AppAction => ({ type: DELETE_STRIPE_ACCOUNT });
