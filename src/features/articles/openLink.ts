import { openWebAddress } from '@/app/utils/links';
import { navigateFromURL } from '@/navigation/navigateFromURL';
import type { AppNavigation } from '@/navigation/routes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** The text that has a link, for analytics. */
export interface LinkPlace {
  screen?: string;
  entityType?: string;
  entityId?: string;
}

/** Whether an address in a text is one: a page of the web site, another site, a mail or a call. */
export const leadsSomewhere = (url: string): boolean => /^(https?:\/\/|mailto:|tel:|\/(?!\/|\.\.))/i.test(url);

/** Opens a page of the app where there is one, or else what the system has for the address. */
export function openLink(
  navigation: AppNavigation,
  { url, screen, entityType, entityId }: LinkPlace & { url: string },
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
