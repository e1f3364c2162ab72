import { NavigationBar } from 'expo-navigation-bar';

import type { AndroidNavigationBar } from './androidNavigationBar.types';
import { device } from './device';

export const androidNavigationBar: AndroidNavigationBar = {
  /** The library takes the style of the buttons, and the background follows. Open modals change, too. */
  setBlack(isBlack) {
    if (device.os === 'android') NavigationBar.setStyle(isBlack ? 'light' : 'dark');
  },
};
