import { useEffect, useRef, type RefObject } from 'react';
import { useWindowDimensions, type View } from 'react-native';

import { holdPresses } from '@/platform/latePress';

/** The space of the tab bar, at the bottom of the window. The bar does not move, so presses there still count. */
const TAB_BAR = 100;

/**
 * For pages on which controls move by themselves when `cause` changes: ignores presses there for a moment then. Returns
 * a `ref` for the view at whose upper edge that part of the page begins.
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
