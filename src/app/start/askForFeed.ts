import { initializeRequestHeaders } from '@/api/http';
import { startFeedAhead } from '@/features/feed/useFeedStart';
import { getInitialRoute } from '@/navigation/tree/getInitialRoute';

/** The first posts are on their way while the first screen is drawn. */
export function askForFeed(): void {
  initializeRequestHeaders();
  if (getInitialRoute() === 'Main') startFeedAhead();
}
