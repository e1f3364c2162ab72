import { setDefaultAuthorization } from '@/api/http';
import { expiryOf } from '@/api/session/expiry';
import { logout } from '@/api/session/firebaseToken';
import { currentSession, endSession } from '@/api/session/session';
import { getItem, isStorageReadable, removeItem, setItem } from '@/app/storage';
import { storedSession } from '@/app/storedSession';
import { hideFlashMessage } from '@/components/flash/showFlashMessage';
import { crashReports } from '@/platform/crashReports';
import { googleSignIn } from '@/platform/googleSignIn';
import { marketing } from '@/platform/marketing';
import { payments } from '@/platform/payments';
import { push } from '@/platform/push';
import { settings } from '@/platform/settings';
import { signIn } from '@/platform/signIn';
import type { SignedInUser } from '@/platform/signIn.types';
import { makeTurns } from '@/platform/turns';
import { webPageData } from '@/platform/webPageData';
import { HANDLE_TOKEN } from '@/state/app/actionTypes';
import { LOG_OUT } from '@/state/auth/actionTypes';
import { MEMBER_ARRIVED } from '@/state/memberChange';
import { selectStreamChatToken } from '@/state/streamChat/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { setUser } from '@/tracking/monitoring';
import { quietly } from '@/tracking/quietly';
import { initializeUserId, resetUniqueId } from '@/tracking/signals';

import { disconnectChat } from '../chat/connection';
import { keepDrafts } from '../post/keepDrafts';
import { forgetDevice } from '../push/forgetDevice';
import { clearApiCache } from '../queries';

/*
 * Only this file changes who is signed in. It updates the storage, the sign-in service, the token of the requests, the
 * store, push messages and tracking together.
 *
 * Nothing here waits for a server: a log-in sends all its requests before. The user name is stored last and removed
 * first, and without it the rest of what is stored is ignored. So even if the app is stopped in between, it starts
 * again with one member completely logged in, or with nobody.
 */

const inTurn = makeTurns();

const sessionKeys = [
  'username',
  'token',
  'viewer',
  'viewerId',
  'flag-personalised-feed',
  'getStream',
  'userReferralPopover',
];

export interface Member {
  _id: string;
  username: string;
  /** The bearer token of their requests. */
  token: string;
  /** The account at the sign-in service, which renews the token. Absent after a log-in at the API itself. */
  user?: SignedInUser | null;
}

/** The member's own token, for the last requests in their name. If it has expired, a new one is fetched first. */
export async function memberToken(): Promise<string | undefined> {
  const stored = getItem('token');
  const current = signIn.currentUser()?.getIdToken();
  return (await current?.catch(() => undefined)) ?? stored;
}

/** What the next person does on this phone must not count for the former member. */
function clearTrackedUser(): void {
  quietly(() => marketing.logOut());
  quietly(() => crashReports.setUser(null));
  setUser(null);
}

/** Clears what the phone and the libraries remember of a member, and would show to the next one. */
const leftovers = [
  () => push.clear(),
  () => googleSignIn.signOut(),
  () => payments.forgetBuyer(),
  () => webPageData.clear(),
];

const ignoreFailure = (step: Promise<unknown>) => step.catch(() => {});

const logMemberOut = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const token = memberToken();
  const chatToken = selectStreamChatToken(getState()) ?? undefined;
  dispatch(keepDrafts());
  endSession();
  for (const key of sessionKeys) void removeItem(key);
  setDefaultAuthorization(settings.loggedOutAccessToken);
  void ignoreFailure(logout());
  dispatch({ type: LOG_OUT });
  dispatch(clearApiCache());
  dispatch(disconnectChat());
  // The message may be about the member's purchase, or an unfinished post.
  hideFlashMessage();
  void dispatch(forgetDevice({ memberToken: token, chatToken }));
  clearTrackedUser();
  for (const clear of leftovers) void ignoreFailure(Promise.resolve().then(clear));
  await ignoreFailure(resetUniqueId());
  await ignoreFailure(initializeUserId());
};

/** Logs the member out, and leaves nothing of them to the next person. */
export const leaveSession = (): AppThunk<Promise<void>> => (dispatch) => inTurn(() => dispatch(logMemberOut()));

/** Logs a member in, after logging out whoever was here before. */
export const startSession =
  ({ _id, username, token, user }: Member): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    inTurn(async () => {
      if ((await storedSession()) || selectViewerId(getState())) await dispatch(logMemberOut());
      // Without an account there, nothing renews the token: it is used until it expires.
      await ignoreFailure(user ? signIn.setCurrentUser(user) : logout());
      dispatch({ type: MEMBER_ARRIVED, _id });
      void setItem('token', token);
      void setItem('username', username);
      setDefaultAuthorization(token);
      dispatch({ type: HANDLE_TOKEN, token });
      // Answers for a visitor do not say whom the member follows.
      dispatch(clearApiCache());
      quietly(() => {
        marketing.setUserUniqueId(_id);
        marketing.setUserName(username);
      });
    });

/** Continues the last session when the app starts. */
export const resumeSession = (): AppThunk<Promise<void>> => (dispatch) =>
  inTurn(async () => {
    const isReadable = isStorageReadable();
    const logIn = await storedSession();
    if (!logIn && isReadable) {
      // The app was stopped in the middle of a log-in or a log-out.
      for (const key of ['username', 'token', 'viewer', 'viewerId']) void removeItem(key);
      void ignoreFailure(logout());
    }
    const token = logIn?.token ?? settings.loggedOutAccessToken;
    setDefaultAuthorization(token);
    dispatch({ type: HANDLE_TOKEN, token });
  });

/**
 * Continues the session with a newer token. `user` is the account at the sign-in service after a new log-in there. The
 * phone keeps the token that lasts longer.
 */
export const renewSession =
  (token: string, user?: SignedInUser): AppThunk<Promise<void>> =>
  (dispatch) => {
    const session = currentSession();
    return inTurn(async () => {
      if (session.isOver) return;
      if (user) await ignoreFailure(signIn.setCurrentUser(user));
      dispatch({ type: HANDLE_TOKEN, token });
      if (expiryOf(token) > expiryOf(await getItem('token'))) void setItem('token', token);
    });
  };
