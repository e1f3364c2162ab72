import { NavigationBar } from 'expo-navigation-bar';

import type { AndroidNavigationBar } from './androidNavigationBar.types';
import { device } from './device';

export const androidNavigationBar: AndroidNavigationBar = {
  /** The style is that of the buttons, and the bar gets the opposite colour. It changes below open modals, too. */
  setBlack(isBlack) {
    if (device.os === 'android') NavigationBar.setStyle(isBlack ? 'light' : 'dark');
  },
};
