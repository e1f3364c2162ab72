import type { System } from './buildBundle';
import type { Screen } from './layout/layOut';

/** A usual phone of each system: its size in points, and the bars that it keeps for itself. */
export const screens: Record<System, Screen> = {
  android: { width: 412, height: 915, insets: { top: 24, right: 0, bottom: 48, left: 0 } },
  ios: { width: 390, height: 844, insets: { top: 47, right: 0, bottom: 34, left: 0 } },
};
