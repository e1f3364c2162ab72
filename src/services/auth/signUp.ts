import { isCancel } from 'axios';

import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { throwIfAborted } from '@/api/cancel';
import { config } from '@/app/config';
import { COPY } from '@/i18n/copy';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { device } from '@/platform/device';
import { settings } from '@/platform/settings';
import type { SignedInUser } from '@/platform/signIn.types';
import { RESET_AUTH, UPDATE_SIGN_UP_ERRORS, UPDATE_SIGN_UP_LOADING } from '@/state/auth/actionTypes';
import { CHANGE_FEED_CATEGORY } from '@/state/reviews/actionTypes';
import type { AppThunk, RootState } from '@/state/types';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

import { setCurrencyFromLocation } from '../exchangeRate';
import { fetchTokenOwner } from '../session/fetchTokenOwner';
import { emailLogIn, fetchToken } from './emailLogIn';
import { logIn } from './logIn';
import { newMember } from './newMember';

interface SignUpRequest {
  username: string;
  email: string;
  password: string;
  /** The person's account at the sign-in service, when they have signed in there. */
  user?: SignedInUser;
  referralCode?: string;
  /** Its country chooses the currency. */
  location?: RootState['location'];
  /** Whoever fills in the form has gone, and changed their mind: it rejects, and there is no account. */
  signal?: AbortSignal;
}

/** Whether the API has accepted the new member. */
async function createAccount({ username, email, password, user, referralCode, signal }: SignUpRequest) {
  const firebaseUid = user?.uid;
  const body = { username, firebaseUid, email, password, isFbSignup: false, platform: device.os, referralCode };
  try {
    const bearer = (await user?.getIdToken()) ?? settings.loggedOutAccessToken;
    throwIfAborted(signal);
    // From here on only the answer tells whether there is an account to take back.
    const { data } = await http.post(config.api.auth.signup, body, { headers: { skip: true }, bearer });
    return data?.success === true;
  } catch {
    return false;
  }
}

/** Whom the account belongs to that the API has for these people, and their token; nothing when it has none. */
async function findAccount({ email, password, user, signal }: SignUpRequest) {
  try {
    const token = user ? await user.getIdToken() : (await fetchToken({ email, password }, signal))[1]?.token;
    return token ? { token, ...(await fetchTokenOwner(token, signal)) } : undefined;
  } catch {
    return undefined;
  }
}

/** Nobody has used the account yet, and its address may have been mistyped. */
async function takeBack(request: SignUpRequest): Promise<void> {
  const account = await findAccount({ ...request, signal: undefined });
  if (!account) return;
  const { _id, username, token } = account;
  const data = { username, deleteReason: 'other', reasonText: '' };
  await http.delete(`${config.api.v2.users}/${pathSegment(_id)}`, { data, bearer: token });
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
  ({ email, password, user, signal }: SignUpRequest): AppThunk<Promise<void>> =>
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
    const { username, user, location, signal } = request;
    dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: true } });
    const isCreated = await createAccount(request);
    // The line may have been cut after the server had done its work, now or at an earlier try.
    const account = isCreated ? undefined : await findAccount(request);
    try {
      throwIfAborted(signal);
      if (!isCreated && !account) {
        dispatch(refuse());
        return;
      }
      if (isCreated || account?.username === username) newMember.remember(username);
      const loggedIn = dispatch(account ? logIn({ loginData: account, user, signal }) : logInFirstTime(request));
      dispatch({ type: CHANGE_FEED_CATEGORY, category: config.feedTypes.country });
      void dispatch(setCurrencyFromLocation(location));
      reportResult(true);
      await loggedIn;
    } catch (error) {
      if (isCreated && isCancel(error)) {
        newMember.forget();
        void takeBack(request).catch(() => {});
      }
      throw error;
    }
  };
