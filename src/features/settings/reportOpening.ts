import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

/** Some ways out of the settings still have an event name of the older kind. */
export const reportOpening = (screen: string): void =>
  void sendEvent({
    event: `${screens.settings}_${categories.navigation}_${events.navigation.buttonPressed({ screen })}`,
  });
