import { createContext, useContext } from 'react';
import { type Edge, useSafeAreaInsets } from 'react-native-safe-area-context';

/** Whether the app's tab bar stands below: it keeps clear of the phone's lower bar for whatever is above it. */
export const TabBarBelow = createContext(false);

const upper: readonly Edge[] = ['top'];
const both: readonly Edge[] = ['top', 'bottom'];

/** Where a screen that fills its place keeps clear of the phone's bars. */
export const useScreenEdges = (): readonly Edge[] => (useContext(TabBarBelow) ? upper : both);

/** How much room a screen leaves below its last control, for the phone's lower bar. */
export function useRoomBelow(): number {
  const { bottom } = useSafeAreaInsets();
  return useContext(TabBarBelow) ? 0 : bottom;
}
