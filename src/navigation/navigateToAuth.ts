import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { NavigationService } from './NavigationService';

export interface AuthRequest {
  /** "signup" opens the screens of `auth/pages`, any other value the sheet of `auth/sheet`. */
  authType?: string;
  /** Analytics names of the screen that the visitor comes from, and of what they wanted to do there. */
  screen?: string;
  engagement_action?: string;
  fromIntro?: boolean;
}

/** Opens the sign-up or the log-in, from anywhere in the app. */
export async function navigateToAuth({
  authType = 'signup',
  screen = '',
  engagement_action = '',
  fromIntro = false,
}: AuthRequest = {}): Promise<void> {
  if (authType !== 'signup') {
    NavigationService.navigate({ name: 'AuthContainer', params: { authType, screen, engagement_action } });
    return;
  }
  NavigationService.navigate({
    name: 'SimpleSignUp',
    params: { screen: 'SignUpSingleAuth', params: { fromIntro } },
  });
  void sendEvent({
    event: EVENT_NAMES.auth.initiateSignUp,
    data: { authentication_type: authType, screen_name: screen, engagement_action },
  });
}
