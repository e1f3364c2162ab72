import { setDefaultAuthorization } from '@/api/http';
import { expiryOf } from '@/api/session/expiry';
import { logout } from '@/api/session/firebaseToken';
import { currentSession, endSession } from '@/api/session/session';
import { getItem, isStorageReadable, removeItem, setItem } from '@/app/storage';
import { storedLogIn } from '@/app/storedLogIn';
import { hideFlashMessage } from '@/components/flash/showFlashMessage';
import { crashReports } from '@/platform/crashReports';
import { googleSignIn } from '@/platform/googleSignIn';
import { marketing } from '@/platform/marketing';
import { pageData } from '@/platform/pageData';
import { payments } from '@/platform/payments';
import { push } from '@/platform/push';
import { settings } from '@/platform/settings';
import { signIn } from '@/platform/signIn';
import type { SignedInUser } from '@/platform/signIn.types';
import { makeTurns } from '@/platform/turns';
import { HANDLE_TOKEN } from '@/state/app/actionTypes';
import { LOG_OUT } from '@/state/auth/actionTypes';
import { MEMBER_ARRIVED } from '@/state/memberChange';
import { selectStreamChatToken } from '@/state/streamChat/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { setUser } from '@/tracking/monitoring';
import { quietly } from '@/tracking/quietly';
import { initializeUserId, resetUniqueId } from '@/tracking/signals';

import { hangUpChat } from '../chat/connection';
import { keepDrafts } from '../post/keep';
import { forgetDevice } from '../push/forgetDevice';
import { clearApiCache } from '../queries';

/*
 * Who is signed in changes here and nowhere else, for all who have to know: the storage, the sign-in service, the
 * requests, the store, push messages and those who follow what a member does.
 *
 * Nothing here waits for a server: a log-in asks all its questions before. What is stored counts from the moment when
 * the user name is there, which comes last and goes first. So whenever the app is stopped, it starts again with one
 * person or with nobody.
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
  /** What the server takes as theirs. */
  token: string;
  /** The account at the sign-in service, which renews the token; who logged in at the API itself has none here. */
  user?: SignedInUser | null;
}

/** The member's own token, for the last requests in their name. One that ran out may take a while to be renewed. */
export async function memberToken(): Promise<string | undefined> {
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

/** What the phone and the libraries keep of a member by themselves, and would show or lend to the next one. */
const leftovers = [
  () => push.clear(),
  () => googleSignIn.signOut(),
  () => payments.forgetBuyer(),
  () => pageData.clear(),
];

const ignoreFailure = (step: Promise<unknown>) => step.catch(() => {});

const takeLeave = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const token = memberToken();
  const chatToken = selectStreamChatToken(getState()) ?? undefined;
  dispatch(keepDrafts());
  endSession();
  for (const key of sessionKeys) void removeItem(key);
  setDefaultAuthorization(settings.loggedOutAccessToken);
  void ignoreFailure(logout());
  dispatch({ type: LOG_OUT });
  dispatch(clearApiCache());
  dispatch(hangUpChat());
  // It may tell of a purchase, or offer what the member has left undone.
  hideFlashMessage();
  void dispatch(forgetDevice({ memberToken: token, chatToken }));
  forgetWhoItWas();
  for (const clear of leftovers) void ignoreFailure(Promise.resolve().then(clear));
  await ignoreFailure(resetUniqueId());
  await ignoreFailure(initializeUserId());
};

/** Leaves the phone as a visitor finds it. */
export const leaveSession = (): AppThunk<Promise<void>> => (dispatch) => inTurn(() => dispatch(takeLeave()));

/** Gives the phone to a member, after whoever had it before has left. */
export const startSession =
  ({ _id, username, token, user }: Member): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    inTurn(async () => {
      if ((await storedLogIn()) || selectViewerId(getState())) await dispatch(takeLeave());
      // Without its account the token has to do until it runs out.
      await ignoreFailure(user ? signIn.keep(user) : logout());
      dispatch({ type: MEMBER_ARRIVED, _id });
      void setItem('token', token);
      void setItem('username', username);
      setDefaultAuthorization(token);
      dispatch({ type: HANDLE_TOKEN, token });
      // What a visitor was told leaves out whom the member follows.
      dispatch(clearApiCache());
      quietly(() => {
        marketing.setUserUniqueId(_id);
        marketing.setUserName(username);
      });
    });

/** Goes on with whoever had the phone when the app was last used. */
export const resumeSession = (): AppThunk<Promise<void>> => (dispatch) =>
  inTurn(async () => {
    const isKnown = isStorageReadable();
    const logIn = await storedLogIn();
    if (!logIn && isKnown) {
      // The last run ended in the middle of a change.
      for (const key of ['username', 'token', 'viewer', 'viewerId']) void removeItem(key);
      void ignoreFailure(logout());
    }
    const token = logIn?.token ?? settings.loggedOutAccessToken;
    setDefaultAuthorization(token);
    dispatch({ type: HANDLE_TOKEN, token });
  });

/**
 * The member goes on with a newer token, and with the new log-in that it may come from; the phone keeps the token that
 * lasts longer.
 */
export const renewSession =
  (token: string, user?: SignedInUser): AppThunk<Promise<void>> =>
  (dispatch) => {
    const session = currentSession();
    return inTurn(async () => {
      if (session.isOver) return;
      if (user) await ignoreFailure(signIn.keep(user));
      dispatch({ type: HANDLE_TOKEN, token });
      if (expiryOf(token) > expiryOf(await getItem('token'))) void setItem('token', token);
    });
  };
