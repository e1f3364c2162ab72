import { dialogs } from '@/platform/dialogs';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { NavigationService } from './NavigationService';

/** What is asked of the navigation object of a screen. */
export interface LeavableScreen {
  isFocused(): boolean;
  canGoBack(): boolean;
  goBack(): void;
}

/**
 * The one way back out of a screen, for every arrow, cross and "Done". Where nothing lies below it, the
 * feed opens. A screen that something covers, or that is closed already, leaves all as it is.
 */
export function leaveScreen(navigation: LeavableScreen): void {
  if (!navigation.isFocused()) return;
  if (navigation.canGoBack()) navigation.goBack();
  else NavigationService.resetToFeed();
}

export interface WayBack {
  /** Keys of the analytics screen names, or such names: of the screen, and of the one that opened it. */
  screen?: string;
  previousScreen?: string;
}

const analyticsName = (screen: string | undefined) => {
  const name = Object.entries(screens).find(([key]) => key === screen)?.[1];
  return typeof name === 'string' ? name : screen;
};

/**
 * What a back button does: leaves the screen, the one in front when none is given, and tells analytics. The
 * answer ends a press of the phone's own button (`useAndroidBackButton`).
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
