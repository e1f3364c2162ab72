import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { processSignal, SignalType } from '@/tracking/signals';

/** Signals each time that somebody has the page of a record in front of them. */
export function usePageView(screen: string, entityId: string | undefined): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && entityId) processSignal(SignalType.pageView, { screen, entityId });
  }, [isFocused, screen, entityId]);
}
