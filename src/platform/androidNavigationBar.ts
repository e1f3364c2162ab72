import { NavigationBar } from 'expo-navigation-bar';

import type { AndroidNavigationBar } from './androidNavigationBar.types';
import { device } from './device';

export const androidNavigationBar: AndroidNavigationBar = {
  /** The library's "light" style has light buttons on a black bar. It applies to open modals, too. */
  setBlack(isBlack) {
    if (device.os === 'android') NavigationBar.setStyle(isBlack ? 'light' : 'dark');
  },
};
