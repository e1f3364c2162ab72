import { setDefaultAuthorization } from '@/api/http';
import { logout } from '@/api/session/firebaseToken';
import { endSession } from '@/api/session/session';
import { getItem, removeItem } from '@/app/storage';
import { NavigationService } from '@/navigation/NavigationService';
import { crashReports } from '@/platform/crashReports';
import { marketing } from '@/platform/marketing';
import { settings } from '@/platform/settings';
import { signIn } from '@/platform/signIn';
import { LOG_OUT } from '@/state/auth/actionTypes';
import { updateIsStreamChatConnected } from '@/state/streamChat/streamChatSlice';
import type { AppThunk } from '@/state/types';
import { setUser } from '@/tracking/monitoring';
import { quietly } from '@/tracking/quietly';
import { initializeUserId, resetUniqueId } from '@/tracking/signals';

import { forgetDevice } from '../push/forgetDevice';
import { clearApiCache } from '../queries';

const sessionKeys = ['token', 'username', 'viewer', 'viewerId', 'getStream', 'userReferralPopover'];

/**
 * The member's own token, for the last requests in their name. Everything is asked for at once, because the
 * log-out does not wait: a token that ran out may take a while to be renewed.
 */
async function memberToken(): Promise<string | undefined> {
  const stored = getItem('token');
  const current = signIn.currentUser()?.getIdToken();
  return (await current?.catch(() => undefined)) ?? stored;
}

/** What the next person does on this phone must not count for the former member. */
function forgetWhoItWas(): void {
  quietly(() => marketing.logOut());
  quietly(() => crashReports.setUser(null));
  setUser(null);
}

const ignoreFailure = (step: Promise<unknown>) => step.catch(() => {});

/** Leaves the app as a visitor finds it. No step that fails holds up the next ones. */
export const logOut = (): AppThunk<Promise<void>> => async (dispatch) => {
  const token = memberToken();
  endSession();
  dispatch({ type: LOG_OUT });
  await ignoreFailure(logout());
  await ignoreFailure(resetUniqueId());
  void dispatch(forgetDevice(token));
  forgetWhoItWas();
  setDefaultAuthorization(settings.loggedOutAccessToken);
  for (const key of sessionKeys) await removeItem(key);
  dispatch(clearApiCache());
  await ignoreFailure(initializeUserId());
  NavigationService.resetToFeed();
  dispatch(updateIsStreamChatConnected(false));
};
