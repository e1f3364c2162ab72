import { isAxiosError } from 'axios';

import { http } from '@/api/http';
import { logout } from '@/api/session/firebaseToken';
import { config } from '@/app/config';
import { getItem, removeItem, setItem } from '@/app/storage';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { NavigationService } from '@/navigation/NavigationService';
import { marketing } from '@/platform/marketing';
import { RESET_AUTH, UPDATE_AUTH_FIELD } from '@/state/auth/actionTypes';
import { setSignupError, setSignupState } from '@/state/signup/signupSlice';
import type { AppThunk } from '@/state/types';
import { trackMoE } from '@/tracking/analytics';
import { MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { quietly } from '@/tracking/quietly';

import { getOSLanguage } from '../language';
import { fetchViewer } from '../users/viewer';

export interface LogInRequest {
  loginData: { token?: string };
  /** Right after signing up, the new member is asked for their interests. */
  isFirstTime?: boolean;
}

/** Whose token it is, as the server knows them. */
async function fetchLogInInfo(): Promise<{ _id: string; username: string }> {
  const { data } = await http.get(`${config.api.users}login-info`);
  if (!data?._id || !data.username) throw new Error('The token belongs to nobody');
  return data;
}

const messageOf = (error: unknown): string => {
  const message = isAxiosError(error) && error.response?.data?.message;
  return typeof message === 'string' && message ? message : 'Unknown error';
};

function openFirstScreen(isFirstTime: boolean): void {
  if (!isFirstTime) NavigationService.resetToFeed();
  else NavigationService.reset({ name: 'OnboardingStack', key: 'OnboardingStack', params: { screen: 'Onboarding' } });
}

/** Requests would go on with the token of an account that the app does not show. */
async function takeBack(formerToken: string | undefined): Promise<void> {
  if (formerToken) await setItem('token', formerToken);
  else await removeItem('token');
  await logout().catch(() => {});
}

/** Makes the owner of a token the member who uses this phone, and brings them to their first screen. */
export const logIn =
  ({ loginData: { token }, isFirstTime = false }: LogInRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!token) return;
    dispatch(setSignupState({ state: 'loading' }));
    const formerToken = await getItem('token');
    await setItem('token', token);
    try {
      const { _id, username } = await fetchLogInInfo();
      void setItem('username', username);
      const appLanguage = getState().deviceInfo.language;
      void dispatch(fetchViewer({ username, token, appLanguage, languageCode: getOSLanguage() }));
      quietly(() => {
        marketing.setUserUniqueId(_id);
        marketing.setUserName(username);
      });
      trackMoE(MARKETING_EVENT_NAMES.moEngage.login, { existing_user: !isFirstTime, user_id: _id });
      openFirstScreen(isFirstTime);
      dispatch({ type: RESET_AUTH });
    } catch (error) {
      await takeBack(formerToken);
      dispatch(setSignupError(messageOf(error)));
      void navigateToAuth();
      const { email } = getState().auth.index;
      dispatch({ type: RESET_AUTH });
      // The next try begins with the address that was typed.
      dispatch({ type: UPDATE_AUTH_FIELD, field: 'email', value: email });
    }
  };
