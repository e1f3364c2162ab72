import { NavigationBar } from 'expo-navigation-bar';

import { device } from './device';
import type { LowerBar } from './lowerBar.types';

export const lowerBar: LowerBar = {
  /** The library names the buttons, and the ground follows. It reaches open modals too. */
  setBlack(isBlack) {
    if (device.os === 'android') NavigationBar.setStyle(isBlack ? 'light' : 'dark');
  },
};
