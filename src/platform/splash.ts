import * as SplashScreen from 'expo-splash-screen';

import type { HideSplash, KeepSplash } from './splash.types';

// Both functions of the library reject when the splash screen is already hidden. That does no harm.
export const keepSplash: KeepSplash = () => {
  SplashScreen.preventAutoHideAsync().catch(() => {});
};

export const hideSplash: HideSplash = ({ fade = false } = {}) => {
  SplashScreen.setOptions({ fade });
  SplashScreen.hideAsync().catch(() => {});
};
