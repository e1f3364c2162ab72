import { useWindowDimensions } from 'react-native';

import { useKeyboardStatus } from './useKeyboardStatus';

/** A lower window has room above the keyboard for a field and a few rows, and nothing else. */
const ROOMY = 700;
/** A browser tells nothing of the keyboard, but its window becomes as low as this. */
const LOW = 450;

/** Whether somebody types on a small phone: all but what they look for gives way then. */
export function useIsCramped(): boolean {
  const { height } = useWindowDimensions();
  const { isKeyboardShown = false } = useKeyboardStatus();
  return height < (isKeyboardShown ? ROOMY : LOW);
}
