import { useWindowDimensions } from 'react-native';

import { useKeyboardStatus } from './useKeyboardStatus';

/** In points. In a lower window, only a field and a few rows fit above the keyboard. */
const ROOMY = 700;
/** Browsers do not report the keyboard, but while it is open their window is lower than this. */
const LOW = 450;

/** Whether somebody is typing on a small phone. Then leave out all that they do not need for that. */
export function useIsCramped(): boolean {
  const { height } = useWindowDimensions();
  const { isKeyboardShown = false } = useKeyboardStatus();
  return height < (isKeyboardShown ? ROOMY : LOW);
}
