import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { sendEvent } from '@/tracking/analytics';

/** Sends the event each time the screen comes to the front, and again for each new page that it shows there. */
export function useViewEvent(event: string, page?: string): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) void sendEvent({ event });
  }, [event, isFocused, page]);
}
