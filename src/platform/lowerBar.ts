import { NavigationBar } from 'expo-navigation-bar';

import { device } from './device';
import type { LowerBar } from './lowerBar.types';

export const lowerBar: LowerBar = {
  /** The library takes the style of the buttons, and the background follows. Open modals change, too. */
  setBlack(isBlack) {
    if (device.os === 'android') NavigationBar.setStyle(isBlack ? 'light' : 'dark');
  },
};
