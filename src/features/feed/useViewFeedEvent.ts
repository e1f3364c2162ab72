import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** Visits that follow each other within this time count as one. */
const DEBOUNCE_MS = 1000;

/** Tells analytics whenever the viewer comes to the feed. */
export function useViewFeedEvent(feedType: string): void {
  const navigation = useNavigation();
  const typeNow = useEffectEvent(() => feedType);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const stop = navigation.addListener('focus', () => {
      const data = { feed_type: typeNow() };
      clearTimeout(timer);
      timer = setTimeout(() => void sendEvent({ event: EVENT_NAMES.feed.viewFeed, data }), DEBOUNCE_MS);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [navigation]);
}
