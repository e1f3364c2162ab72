import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

let lastPressedTab = 'feed';

/** Tells analytics when a press leads from one tab to another. Tabs opened by code do not count. */
export function tabPressEvent(tab: string): void {
  const destination = tab.toLowerCase();
  if (lastPressedTab === destination) return;
  void sendEvent({
    event: events.navigation.specific.tabToggle,
    data: {
      screen_name: screens.tabBar,
      source_screen: lastPressedTab,
      destination_screen: destination,
      category: categories.navigation,
    },
  });
  lastPressedTab = destination;
}
