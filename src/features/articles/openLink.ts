import { openWebAddress } from '@/app/utils/links';
import { navigateFromURL } from '@/navigation/navigateFromURL';
import type { AppNavigation } from '@/navigation/routes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** Where a link was shown, for analytics. */
export interface LinkSource {
  screen?: string;
  entityType?: string;
  entityId?: string;
}

/** Whether a link can be opened: a page of the web site, another site, an email address or a phone number. */
export const canBeOpened = (url: string): boolean => /^(https?:\/\/|mailto:|tel:|\/(?!\/|\.\.))/i.test(url);

/** Opens a link: in the app if there is a screen for it, otherwise in the browser, the mail app or the phone app. */
export function openLink(
  navigation: AppNavigation,
  { url, screen, entityType, entityId }: LinkSource & { url: string },
): void {
  void sendEvent({
    event: EVENT_NAMES.link.tapLink,
    data: {
      screen_name: screen,
      link_url: url,
      ...(entityType && { entity_type: entityType }),
      ...(entityId && { entity_id: entityId }),
    },
  });
  if (/^(mailto|tel):/i.test(url)) void openWebAddress(url, { alsoMailAndPhone: true });
  else navigateFromURL(navigation, url);
}
