import { NavigationBar } from 'expo-navigation-bar';

import type { AndroidNavigationBar } from './androidNavigationBar.types';
import { device } from './device';

export const androidNavigationBar: AndroidNavigationBar = {
  /** The library's styles name the colour of the buttons; the bar gets the opposite one. Open modals change, too. */
  setBlack(isBlack) {
    if (device.os === 'android') NavigationBar.setStyle(isBlack ? 'light' : 'dark');
  },
};
