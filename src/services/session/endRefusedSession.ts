import { isAxiosError } from 'axios';

import { http } from '@/api/http';
import { currentSession } from '@/api/session/session';
import { config } from '@/app/config';
import { storedSession } from '@/app/storedSession';
import { i18n } from '@/i18n/i18n';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { NavigationService } from '@/navigation/NavigationService';
import { settings } from '@/platform/settings';
import { forgetStoredAccount } from '@/state/memberChange';
import { setSignupError } from '@/state/signup/signupSlice';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { newMembers } from '../auth/newMembers';
import { readMember } from '../users/readMember';
import { leaveSession } from './memberSession';

/*
 * A member whose account was deleted or disabled, or whom the sign-in service has logged out, can do nothing more on
 * this phone. The app logs them out, too, and says why. A single refused request is not enough for that.
 */

/** Whether the server still accepts the member's token. Perhaps only one endpoint has refused it. */
async function isKnownToServer(): Promise<boolean> {
  try {
    // The token has just been renewed, so a refusal is final.
    await http.get(`${config.api.users}login-info`, { isResent: true });
    return true;
  } catch (error) {
    return !(isAxiosError(error) && error.response?.status === 401);
  }
}

/** Whether the account was deleted, perhaps on another phone. What is stored for it here is then deleted, too. */
const isAccountGone = async (_id: string | undefined): Promise<boolean> =>
  _id !== undefined && (await readMember(_id, { bearer: settings.loggedOutAccessToken })) === null;

const isLogInOpen = (): boolean =>
  ['SimpleSignUp', 'AuthContainer'].includes(NavigationService.getNavigationState()?.routes.at(-1)?.name ?? '');

/**
 * Logs the member out, says why, and offers the log-in. `reason` is the error with which the sign-in service has
 * refused a new token. Without it, only a request was refused, and the server is asked whether it still accepts the
 * token at all.
 */
export const endRefusedSession =
  (reason?: unknown): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const session = currentSession();
    const logIn = await storedSession();
    if (!logIn || (!reason && (await isKnownToServer()))) return;
    const isDisabled = Object(reason).code === 'auth/user-disabled';
    const isGone = !isDisabled && (await isAccountGone(selectViewerId(getState())));
    if (session.isOver) return;
    await dispatch(leaveSession());
    if (isGone) {
      forgetStoredAccount();
      newMembers.forget(logIn.username);
    }
    // Do not interrupt somebody who is just logging in.
    if (isLogInOpen()) return;
    const messageKey = isGone ? 'user-not-found' : isDisabled ? 'user-disabled' : 'user-token-expired';
    dispatch(setSignupError(i18n.t(`firebaseAuth.errors.${messageKey}`)));
    await NavigationService.changeAndWait(NavigationService.resetToFeed);
    void navigateToAuth();
  };
