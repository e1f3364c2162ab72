import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { processSignal, SignalType } from '@/tracking/signals';

/** Sends a signal each time the page of a record comes to the front. */
export function usePageView(screen: string, entityId: string | undefined): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && entityId) processSignal(SignalType.pageView, { screen, entityId });
  }, [isFocused, screen, entityId]);
}
