import { useWindowDimensions } from 'react-native';

import { useKeyboardStatus } from './useKeyboardStatus';

/** A lower window has room above the keyboard for a field and a few rows, and nothing else. */
const ROOMY = 700;

/** Whether somebody types on a small phone: all but what they look for gives way then. */
export function useIsCramped(): boolean {
  const { height } = useWindowDimensions();
  const { isKeyboardShown = false } = useKeyboardStatus();
  return isKeyboardShown && height < ROOMY;
}
