import { isAxiosError, isCancel } from 'axios';

import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { throwIfAborted } from '@/api/cancel';
import { config } from '@/app/config';
import { COPY } from '@/i18n/copy';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { device } from '@/platform/device';
import { settings } from '@/platform/settings';
import type { SignedInUser } from '@/platform/signIn.types';
import { makeTurns } from '@/platform/turns';
import { RESET_AUTH, UPDATE_SIGN_UP_ERRORS, UPDATE_SIGN_UP_LOADING } from '@/state/auth/actionTypes';
import { CHANGE_FEED_CATEGORY } from '@/state/reviews/actionTypes';
import type { AppThunk, RootState } from '@/state/types';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

import { setCurrencyFromLocation } from '../exchangeRate';
import { adopt, type Attempt, begunWith, settle } from './begunSignUp';
import { emailLogIn } from './emailLogIn';
import { logIn } from './logIn';
import { newMember } from './newMember';
import { closeUser } from './signInAccount';

interface SignUpRequest extends Omit<Attempt, 'user'> {
  /** Gives the person's account at the sign-in service: a new one, or the one that a provider has brought. */
  openUser?: () => Promise<SignedInUser>;
  referralCode?: string;
  /** Its country chooses the currency. */
  location?: RootState['location'];
  /** Whoever fills in the form has gone, and changed their mind: it rejects, and there is no account. */
  signal?: AbortSignal;
}

/** Whether the API has accepted the new member. */
async function createAccount({ username, email, password, user }: Attempt, referralCode?: string): Promise<boolean> {
  const firebaseUid = user?.uid;
  const body = { username, firebaseUid, email, password, isFbSignup: false, platform: device.os, referralCode };
  const former = newMember.name();
  newMember.expect(username);
  try {
    const bearer = (await user?.getIdToken()) ?? settings.loggedOutAccessToken;
    const { data } = await http.post(config.api.auth.signup, body, { headers: { skip: true }, bearer });
    if (data?.success === true) return true;
  } catch (error) {
    // The server may have done its work all the same.
    if (!isAxiosError(error) || (error.response?.status ?? 500) >= 500) return false;
  }
  newMember.expect(former);
  return false;
}

/** How a new member gets in: by the token of an account that turned out to be there, or by their first log-in. */
interface WayIn {
  token?: string;
  user?: SignedInUser;
}

/** Opens the account, or finds the one that an earlier try has opened; nothing when there is none. */
async function openAccount({ openUser, referralCode, signal, ...form }: SignUpRequest): Promise<WayIn | undefined> {
  const former = begunWith(form.email);
  if (former) {
    const account = await settle(former);
    if (account === undefined) return undefined;
    if (account) return adopt(account, former, form).catch(() => undefined);
  }
  const attempt = { ...form, user: await openUser?.() };
  // From here on only the answer tells whether there is an account to take back.
  if (!signal?.aborted && (await createAccount(attempt, referralCode))) return { user: attempt.user };
  const account = await settle(attempt);
  return account ? { token: account.token, user: attempt.user } : undefined;
}

/** Nobody has used the account yet, and its address may have been mistyped. */
async function takeBack(attempt: Attempt): Promise<void> {
  newMember.forget();
  const account = await settle(attempt);
  if (!account) return;
  const { _id, username, token } = account;
  const data = { username, deleteReason: 'other', reasonText: '' };
  await http.delete(`${config.api.v2.users}/${pathSegment(_id)}`, { data, bearer: token });
  await closeUser(attempt.user);
}

function reportResult(isSuccess: boolean): void {
  void sendEvent({
    event: EVENT_NAMES.auth.signUpResult,
    data: {
      authentication_mode: 'email',
      error_reason: isSuccess ? '' : 'error',
      status: isSuccess ? 'success' : 'failed',
    },
  });
  trackMoE(MARKETING_EVENT_NAMES.moEngage.complete_registration, {
    registration_method: 'email',
    registration_status: isSuccess ? 'success' : 'fail',
  });
}

const refuse = (): AppThunk => (dispatch) => {
  dispatch({ type: RESET_AUTH });
  dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: false } });
  dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { submit: COPY.en.signUp.errors.submitError } });
  reportResult(false);
};

/** The first log-in of a new member; one way in may help where the other fails, and last the form that can try again. */
const logInFirstTime =
  ({ email, password, user }: Attempt, signal?: AbortSignal): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (await dispatch(emailLogIn({ email, password, user, signal }))) return;
    const token = await user?.getIdToken().catch(() => undefined);
    throwIfAborted(signal);
    if (token) {
      await dispatch(logIn({ loginData: { token }, user, signal }));
      return;
    }
    dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: false } });
    void navigateToAuth({ authType: 'login' });
  };

const openAndLogIn =
  (request: SignUpRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { username, email, password, location, signal } = request;
    let wayIn: WayIn | undefined;
    try {
      throwIfAborted(signal);
      wayIn = await openAccount(request);
      throwIfAborted(signal);
      if (!wayIn) {
        dispatch(refuse());
        return;
      }
      const { token, user } = wayIn;
      const loggedIn = dispatch(
        token
          ? logIn({ loginData: { token }, user, signal })
          : logInFirstTime({ username, email, password, user }, signal),
      );
      dispatch({ type: CHANGE_FEED_CATEGORY, category: config.feedTypes.country });
      void dispatch(setCurrencyFromLocation(location));
      reportResult(true);
      await loggedIn;
    } catch (error) {
      // The next form may be busy by now.
      if (!signal?.aborted) dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: false } });
      if (wayIn && !wayIn.token && isCancel(error)) {
        await takeBack({ username, email, password, user: wayIn.user }).catch(() => {});
      }
      throw error;
    }
  };

/** Whoever goes back to mend their address may want the same name, which their first account holds until it is taken back. */
const inTurn = makeTurns();

/** Opens an account and logs its owner in. Rejects when the sign-in service has something against it. */
export const signUp =
  (request: SignUpRequest): AppThunk<Promise<void>> =>
  (dispatch) => {
    dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: true } });
    return inTurn(() => dispatch(openAndLogIn(request)));
  };
