import { createContext, useContext } from 'react';
import { type Edge, useSafeAreaInsets } from 'react-native-safe-area-context';

/** Whether the tab bar is below the screen. If so, the tab bar leaves room for the phone's lower bar. */
export const TabBarBelow = createContext(false);

const topEdge: readonly Edge[] = ['top'];
const topAndBottom: readonly Edge[] = ['top', 'bottom'];

/** The edges at which a screen has to leave room for the phone's own bars. */
export const useScreenEdges = (): readonly Edge[] => (useContext(TabBarBelow) ? topEdge : topAndBottom);

/** How much room a screen leaves below its last control, for the phone's lower bar. */
export function useRoomBelow(): number {
  const { bottom } = useSafeAreaInsets();
  return useContext(TabBarBelow) ? 0 : bottom;
}
