import { useWindowDimensions } from 'react-native';

import { useKeyboardStatus } from './useKeyboardStatus';

/** In points. If the window is less high, only a field and a few rows fit above the keyboard. */
const ROOMY = 700;
/** Browsers do not report the keyboard, but while it is open, their window is less high than this. */
const LOW = 450;

/** Whether somebody is typing on a small phone. If so, hide everything that they do not need while they type. */
export function useIsCramped(): boolean {
  const { height } = useWindowDimensions();
  const { isKeyboardShown = false } = useKeyboardStatus();
  return height < (isKeyboardShown ? ROOMY : LOW);
}
