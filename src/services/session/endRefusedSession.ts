import { isAxiosError } from 'axios';

import { http } from '@/api/http';
import { currentSession } from '@/api/session/session';
import { config } from '@/app/config';
import { storedLogIn } from '@/app/storedLogIn';
import { i18n } from '@/i18n/i18n';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { NavigationService } from '@/navigation/NavigationService';
import { settings } from '@/platform/settings';
import { forgetStoredAccount } from '@/state/memberChange';
import { setSignupError } from '@/state/signup/signupSlice';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { newMember } from '../auth/newMember';
import { readMember } from '../users/readMember';
import { leaveSession } from './memberSession';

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

const isOnTheWayIn = (): boolean =>
  ['SimpleSignUp', 'AuthContainer'].includes(NavigationService.getNavigationState()?.routes.at(-1)?.name ?? '');

/** Logs a member out who cannot get a token any more, says so, and offers the log-in. */
export const endRefusedSession =
  (reason?: unknown): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const session = currentSession();
    const logIn = await storedLogIn();
    if (!logIn || (!reason && (await isKnownToServer()))) return;
    const isDisabled = Object(reason).code === 'auth/user-disabled';
    const isGone = !isDisabled && (await isAccountGone(selectViewerId(getState())));
    if (session.isOver) return;
    await dispatch(leaveSession());
    if (isGone) {
      forgetStoredAccount();
      newMember.forget(logIn.username);
    }
    // Do not interrupt somebody who is just logging in.
    if (isOnTheWayIn()) return;
    const messageKey = isGone ? 'user-not-found' : isDisabled ? 'user-disabled' : 'user-token-expired';
    dispatch(setSignupError(i18n.t(`firebaseAuth.errors.${messageKey}`)));
    await NavigationService.changeAndWait(NavigationService.resetToFeed);
    void navigateToAuth();
  };
