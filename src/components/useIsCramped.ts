import { useWindowDimensions } from 'react-native';

import { useKeyboardStatus } from './useKeyboardStatus';

/** In points. A lower window has room above the keyboard only for a field and a few rows. */
const ROOMY = 700;
/** Browsers do not report the keyboard, but while it is open their window is lower than this. */
const LOW = 450;

/** Whether somebody is typing on a small phone: then there is room only for what they are looking for. */
export function useIsCramped(): boolean {
  const { height } = useWindowDimensions();
  const { isKeyboardShown = false } = useKeyboardStatus();
  return height < (isKeyboardShown ? ROOMY : LOW);
}
