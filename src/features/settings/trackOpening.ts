import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

/** Some links of the settings still have the older kind of event name. */
export const trackOpening = (screen: string): void =>
  void sendEvent({
    event: `${screens.settings}_${categories.navigation}_${events.navigation.buttonPressed({ screen })}`,
  });
