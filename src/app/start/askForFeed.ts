import { initializeRequestHeaders } from '@/api/http';
import { startFeedAhead } from '@/features/feed/useFeedStart';
import { getInitialRoute } from '@/navigation/tree/getInitialRoute';
import { links } from '@/platform/links';

/** In the browser the app has an address also when no link has opened it. */
const homeAddress = /^https?:\/\/[^/]+\/(feed)?$/;

/** Where the app opens with the feed, the first posts are on their way while the screen is drawn. */
export async function askForFeed(): Promise<void> {
  const link = await links.initial().catch(() => null);
  if (getInitialRoute() !== 'Main' || (link && !homeAddress.test(link))) return;
  initializeRequestHeaders();
  startFeedAhead();
}
