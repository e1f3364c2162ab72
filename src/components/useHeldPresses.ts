import { useEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { holdPresses } from '@/platform/latePress';

import { HEADER_HEIGHT } from './Header';

/** The space of the tab bar, at the bottom of the window. */
const TAB_BAR = 100;

/**
 * For controls that move by themselves when `cause` changes: ignores presses between the header and the tab bar for a
 * moment then.
 */
export function useHeldPresses(cause: boolean | number): void {
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const lastCause = useRef(cause);
  useEffect(() => {
    if (lastCause.current !== cause) holdPresses(top + HEADER_HEIGHT, height - TAB_BAR);
    lastCause.current = cause;
  }, [cause, top, height]);
}
