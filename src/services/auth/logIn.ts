import { isAxiosError } from 'axios';

import { throwIfAborted } from '@/api/cancel';
import { i18n } from '@/i18n/i18n';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { NavigationService } from '@/navigation/NavigationService';
import { links } from '@/platform/links';
import type { SignedInUser } from '@/platform/signIn.types';
import { RESET_AUTH, UPDATE_AUTH_FIELD } from '@/state/auth/actionTypes';
import { setSignupError, setSignupState } from '@/state/signup/signupSlice';
import type { AppThunk } from '@/state/types';
import { trackMoE } from '@/tracking/analytics';
import { MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

import { takeOverComments } from '../comments/resumeComments';
import { getOSLanguage } from '../language';
import { fetchTokenOwner, isNobody } from '../session/fetchTokenOwner';
import { startSession } from '../session/memberSession';
import { fetchViewer } from '../users/viewer';
import { newMembers } from './newMembers';

export interface LogInRequest {
  loginData: { token?: string };
  /** The account at the sign-in service, if the log-in was made there. */
  user?: SignedInUser;
  /** Aborted when the form is left: the log-in then rejects, and nothing has changed. */
  signal?: AbortSignal;
  /** Called when the token belongs to no member. Without this function, the form shows that like any other error. */
  onNobody?: () => void;
}

function messageOf(error: unknown): string {
  if (isAxiosError(error) && !error.response) return i18n.t('signUp.errors.connectionError');
  const message = isAxiosError(error) && error.response?.data?.message;
  return typeof message === 'string' && message ? message : i18n.t('logIn.errors.unknownError');
}

async function openFirstScreen(isFirstTime: boolean): Promise<void> {
  // Otherwise the browser's back button would lead back to the log-in.
  if (links.hasAddressBar) await NavigationService.popToTop();
  if (!isFirstTime) NavigationService.resetToFeed();
  else NavigationService.reset({ name: 'OnboardingStack', key: 'OnboardingStack', params: { screen: 'Onboarding' } });
}

/** Leads back to the first page, which shows the error and keeps the e-mail address that was typed. */
const startAgain =
  (error: unknown): AppThunk =>
  (dispatch, getState) => {
    dispatch(setSignupError(messageOf(error)));
    void navigateToAuth();
    const { email } = getState().auth.index;
    dispatch({ type: RESET_AUTH });
    dispatch({ type: UPDATE_AUTH_FIELD, field: 'email', value: email });
  };

/**
 * Makes the owner of a token the member who uses this phone, and brings them to their first screen. Until the server
 * has said who they are, everything stays as it was.
 */
export const logIn =
  ({ loginData: { token }, user, signal, onNobody }: LogInRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!token) return;
    dispatch(setSignupState({ state: 'loading' }));
    let owner;
    try {
      owner = await fetchTokenOwner(token, signal);
    } catch (error) {
      throwIfAborted(signal);
      if (onNobody && isNobody(error)) onNobody();
      else dispatch(startAgain(error));
      return;
    }
    throwIfAborted(signal);

    const { _id, username } = owner;
    const isFirstTime = newMembers.has(username);
    await dispatch(startSession({ _id, username, token, user }));
    takeOverComments(_id);
    const appLanguage = getState().deviceInfo.language;
    void dispatch(fetchViewer({ username, token, appLanguage, languageCode: getOSLanguage() }));
    trackMoE(MARKETING_EVENT_NAMES.moEngage.login, { existing_user: !isFirstTime, user_id: _id });
    await openFirstScreen(isFirstTime);
    dispatch({ type: RESET_AUTH });
  };
