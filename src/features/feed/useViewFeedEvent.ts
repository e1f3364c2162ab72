import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** Visits that follow each other within this time count as one. */
const DEBOUNCE_MS = 1000;

/**
 * Tells analytics which feed the viewer sees, whenever they come to it. A feed that has just opened needs a moment to
 * restore its last section.
 */
export function useViewFeedEvent(feedType: string): void {
  const navigation = useNavigation();
  const trackView = useEffectEvent(
    () => void sendEvent({ event: EVENT_NAMES.feed.viewFeed, data: { feed_type: feedType } }),
  );
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const stop = navigation.addListener('focus', () => {
      clearTimeout(timer);
      timer = setTimeout(() => trackView(), DEBOUNCE_MS);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [navigation]);
}
