import { initializeRequestHeaders } from '@/api/http';
import { startFeedAhead } from '@/features/feed/useFeedStart';
import { getInitialRoute } from '@/navigation/tree/getInitialRoute';
import { links } from '@/platform/links';

/** Addresses that open the feed. A browser always has an initial address, even if no link has opened the app. */
const homeAddress = /^https?:\/\/[^/]+\/(feed)?$/;

/** If the app opens with the feed, requests the first posts while the screen is still being drawn. */
export async function prefetchFeed(): Promise<void> {
  const link = await links.initial().catch(() => null);
  if (getInitialRoute() !== 'Main' || (link && !homeAddress.test(link))) return;
  initializeRequestHeaders();
  startFeedAhead();
}
