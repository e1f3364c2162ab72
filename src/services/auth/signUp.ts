import { throwIfAborted } from '@/api/cancel';
import { isRefused, Refusal, watchDoubt } from '@/api/doubt';
import { http } from '@/api/http';
import { config } from '@/app/config';
import { COPY } from '@/i18n/copy';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { device } from '@/platform/device';
import { settings } from '@/platform/settings';
import { UPDATE_SIGN_UP_ERRORS, UPDATE_SIGN_UP_LOADING } from '@/state/auth/actionTypes';
import { CHANGE_FEED_CATEGORY } from '@/state/reviews/actionTypes';
import { setSignupState } from '@/state/signup/signupSlice';
import type { AppThunk, RootState } from '@/state/types';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

import { setCurrencyFromLocation } from '../exchangeRate';
import {
  type Account,
  matchAccountToForm,
  findAccount,
  findCreatedAccount,
  notePassword,
  type SignUpProgress,
} from './signUpProgress';
import { emailLogIn } from './emailLogIn';
import { logIn } from './logIn';
import { newMembers } from './newMembers';

interface SignUpRequest {
  username: string;
  password: string;
  /** Holds the e-mail address, and what became of earlier tries. */
  progress: SignUpProgress;
  referralCode?: string;
  /** The country of this location decides in which currency the new member sees prices. */
  location?: RootState['location'];
  /** Aborted when the form is left: the sign-up rejects. An account that the server has made by then stays. */
  signal?: AbortSignal;
}

/** How a new member is logged in: with the token of an account that exists already, or by an ordinary log-in. */
type WayIn = Account | { token?: undefined };

/** Asks the API to create an account. Resolves with undefined if there is still none after that. */
async function createAccount(request: SignUpRequest): Promise<WayIn | undefined> {
  const { username, password, progress, referralCode, signal } = request;
  const { email, user } = progress;
  const bearer = (await user?.getIdToken()) ?? settings.loggedOutAccessToken;
  throwIfAborted(signal);
  notePassword(progress, password);
  const doubtEnds = watchDoubt();
  const sent = { until: 0, forgetName: newMembers.expect(username) };
  progress.sent = sent;
  try {
    const account = { username, firebaseUid: user?.uid, email, password, referralCode };
    const body = { ...account, isFbSignup: false, platform: device.os };
    const { data } = await http.post(config.api.auth.signup, body, { headers: { skip: true }, bearer });
    if (data?.success === true) return {};
    throw new Refusal('The server opens no account');
  } catch (error) {
    if (!isRefused(error)) {
      sent.until = await doubtEnds(error);
      return findCreatedAccount(progress, signal);
    }
    sent.forgetName();
    progress.sent = undefined;
    // The address may belong to a member, who has typed their own password here.
    return findAccount(progress).catch(() => undefined);
  }
}

/** Creates the account, or continues with the one that an earlier try has created. */
async function openAccount(request: SignUpRequest): Promise<WayIn | undefined> {
  const { username, password, progress, signal } = request;
  const wayIn = (await findCreatedAccount(progress, signal)) ?? (await createAccount(request));
  if (wayIn?.token) await matchAccountToForm(wayIn, progress, username, password);
  return wayIn;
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

const showFailure = (): AppThunk => (dispatch) => {
  dispatch(setSignupState({ state: 'done' }));
  dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: false } });
  dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { submit: COPY.en.signUp.errors.submitError } });
  reportResult(false);
};

/** The first log-in of a new member: at the API, else with the sign-in service's token, else in the log-in form. */
const logInFirstTime =
  ({ password, progress: { email, user }, signal }: SignUpRequest): AppThunk<Promise<void>> =>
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

/** Opens an account and logs its owner in. */
export const signUp =
  (request: SignUpRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { progress, location, signal } = request;
    dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: true } });
    const wayIn = await openAccount(request).catch(() => undefined);
    throwIfAborted(signal);
    if (!wayIn) {
      dispatch(showFailure());
      return;
    }
    const { token } = wayIn;
    const loggedIn = dispatch(
      token ? logIn({ loginData: { token }, user: progress.user, signal }) : logInFirstTime(request),
    );
    dispatch({ type: CHANGE_FEED_CATEGORY, category: config.feedTypes.country });
    void dispatch(setCurrencyFromLocation(location));
    reportResult(true);
    await loggedIn;
  };
