import * as SplashScreen from 'expo-splash-screen';

import type { HideSplash, KeepSplash } from './splash.types';

// Both reject when the picture has gone already, which is what they are for.
export const keepSplash: KeepSplash = () => {
  SplashScreen.preventAutoHideAsync().catch(() => {});
};

export const hideSplash: HideSplash = ({ fade = false } = {}) => {
  SplashScreen.setOptions({ fade });
  SplashScreen.hideAsync().catch(() => {});
};
