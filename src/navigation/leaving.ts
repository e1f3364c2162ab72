import { dialogs } from '@/platform/dialogs';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { NavigationService } from './NavigationService';

/** What this module needs of a screen's navigation object. */
export interface LeavableScreen {
  isFocused(): boolean;
  canGoBack(): boolean;
  goBack(): void;
}

/**
 * Closes a screen: for every arrow, cross and "Done". If there is no other screen below it, the feed opens. If the
 * screen is covered or has been closed already, nothing happens.
 */
export function leaveScreen(navigation: LeavableScreen): void {
  if (!navigation.isFocused()) return;
  if (navigation.canGoBack()) navigation.goBack();
  else NavigationService.resetToFeed();
}

/** What analytics is told about a press of a back button. */
export interface AnalyticsScreens {
  /** The analytics name of the screen with the button, or the key of that name in `screens`. */
  screen?: string;
  /** The analytics name of the screen that opened it. */
  previousScreen?: string;
}

const analyticsName = (screen: string | undefined) => {
  const name = Object.entries(screens).find(([key]) => key === screen)?.[1];
  return typeof name === 'string' ? name : screen;
};

/**
 * For back buttons: leaves the screen of `navigation`, or else the one in front, and tells analytics. Always returns
 * true, so that it can handle Android's back button: there, true means that nothing else has to happen
 * (`useAndroidBackButton`).
 */
export function tapBack(navigation: LeavableScreen | undefined, { screen, previousScreen }: AnalyticsScreens): true {
  dialogs.dismissKeyboard();
  if (navigation) leaveScreen(navigation);
  else NavigationService.back();
  void sendEvent({
    event: EVENT_NAMES.navigation.tapBack,
    data: {
      source_screen: analyticsName(screen),
      ...(previousScreen !== undefined && { destination_screen: previousScreen }),
    },
  });
  return true;
}
