import { http } from '@/api/http';
import { fetchFirebaseToken } from '@/api/session/firebaseToken';
import { config } from '@/app/config';
import { COPY } from '@/i18n/copy';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { device } from '@/platform/device';
import { RESET_AUTH, UPDATE_SIGN_UP_ERRORS, UPDATE_SIGN_UP_LOADING } from '@/state/auth/actionTypes';
import { CHANGE_FEED_CATEGORY } from '@/state/reviews/actionTypes';
import type { AppThunk, RootState } from '@/state/types';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

import { setCurrencyFromLocation } from '../exchangeRate';
import { emailLogIn } from './emailLogIn';
import { logIn } from './logIn';

interface Account {
  username: string;
  email: string;
  password: string;
  /** The person's id at the sign-in service, when they have signed in there. */
  firebaseUid?: string;
  referralCode?: string;
}

interface SignUpRequest extends Account {
  /** Its country chooses the currency. */
  location?: RootState['location'];
}

/** Whether the API has accepted the new member. */
async function createAccount({ username, email, password, firebaseUid, referralCode }: Account): Promise<boolean> {
  const body = { username, firebaseUid, email, password, isFbSignup: false, platform: device.os, referralCode };
  try {
    const { data } = await http.post(config.api.auth.signup, body, { headers: { skip: true } });
    return data?.success === true;
  } catch {
    return false;
  }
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

/** The account exists, only its first log-in failed: another way in, else the form that can try again. */
const logInOtherwise = (): AppThunk<Promise<void>> => async (dispatch) => {
  const token = await fetchFirebaseToken().catch(() => null);
  if (token) {
    await dispatch(logIn({ loginData: { token }, isFirstTime: true }));
    return;
  }
  dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: false } });
  void navigateToAuth({ authType: 'login' });
};

/** Opens an account and logs its owner in. */
export const signUp =
  (request: SignUpRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { email, password, location } = request;
    dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: true } });
    if (!(await createAccount(request))) {
      dispatch({ type: RESET_AUTH });
      dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: false } });
      dispatch({ type: UPDATE_SIGN_UP_ERRORS, value: { submit: COPY.en.signUp.errors.submitError } });
      reportResult(false);
      return;
    }
    const loggedIn = dispatch(emailLogIn({ email, password, isFirstTime: true }));
    dispatch({ type: CHANGE_FEED_CATEGORY, category: config.feedTypes.country });
    void dispatch(setCurrencyFromLocation(location));
    reportResult(true);
    if (!(await loggedIn)) await dispatch(logInOtherwise());
  };
