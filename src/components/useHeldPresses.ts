import { useEffect, useRef, type RefObject } from 'react';
import { useWindowDimensions, type View } from 'react-native';

import { holdPresses } from '@/platform/latePress';

/** The height of the tab bar at the bottom of the window. The bar does not move, so presses on it still count. */
const TAB_BAR = 100;

/**
 * For a page on which controls move by themselves when `cause` changes. For a moment after that, it ignores presses on
 * the part of the page that moves: from the upper edge of the view with the returned `ref` down to the tab bar.
 */
export function useHeldPresses(cause: boolean | number): RefObject<View | null> {
  const movingPart = useRef<View>(null);
  const lastCause = useRef(cause);
  const { height } = useWindowDimensions();
  useEffect(() => {
    if (lastCause.current === cause) return;
    lastCause.current = cause;
    movingPart.current?.measureInWindow((_x, top) => holdPresses(top, height - TAB_BAR));
  }, [cause, height]);
  return movingPart;
}
