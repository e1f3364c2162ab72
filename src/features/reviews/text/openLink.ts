import { navigateFromURL } from '@/navigation/navigateFromURL';
import { NavigationService } from '@/navigation/NavigationService';
import type { AppNavigation } from '@/navigation/routes';
import type { AppThunk } from '@/state/types';
import { selectFeedFilter } from '@/state/reviews/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** Opens a link in a text: in the app if it is a page of ours, otherwise in the system's browser. */
export const openLink =
  (navigation: AppNavigation, url: string): AppThunk =>
  (_, getState) => {
    void sendEvent({
      event: EVENT_NAMES.link.tapLink,
      data: {
        screen_name: NavigationService.getRouteName(),
        link_url: url,
        feed_type: selectFeedFilter(getState()),
      },
    });
    navigateFromURL(navigation, url);
  };
