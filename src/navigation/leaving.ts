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
 * The one way back out of a screen, for every arrow, cross and "Done". If nothing lies below the screen, the feed
 * opens. If it is covered or closed already, nothing happens.
 */
export function leaveScreen(navigation: LeavableScreen): void {
  if (!navigation.isFocused()) return;
  if (navigation.canGoBack()) navigation.goBack();
  else NavigationService.resetToFeed();
}

export interface WayBack {
  /** Analytics names of the screen and of the one that opened it. For `screen`, the key of the name will do. */
  screen?: string;
  previousScreen?: string;
}

const analyticsName = (screen: string | undefined) => {
  const name = Object.entries(screens).find(([key]) => key === screen)?.[1];
  return typeof name === 'string' ? name : screen;
};

/**
 * For back buttons: leaves the given screen, or else the one in front, and tells analytics. Returns true, which ends a
 * press of Android's own button (`useAndroidBackButton`).
 */
export function tapBack(navigation: LeavableScreen | undefined, { screen, previousScreen }: WayBack): true {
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
