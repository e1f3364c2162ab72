import { config } from '@/app/config';
import { settings } from '@/platform/settings';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** The site under its domain, and under the address that this build uses. */
const sites = [`${settings.webDomain}/`, config.app.webRootURL];

const isListing = (url: string): boolean =>
  sites.some((site) => url.includes(`${site}listings/`) || url.includes(`${site}reviews/`));

/** Tells analytics which listing of the marketplace page was opened. */
export function logListingTap(url: string, userId?: string): void {
  if (!isListing(url)) return;
  const data = { listing_id: url.slice(url.lastIndexOf('/') + 1), user_id: userId, screen_name: 'Marketplace' };
  void sendEvent({ event: EVENT_NAMES.marketplace.tapListing, data });
}
