import 'expo';
import 'react-native-gesture-handler';

import { AppRegistry, I18nManager, LogBox, UIManager } from 'react-native';
import { enableScreens } from 'react-native-screens';

import type { AppEntry } from './appEntry.types';

const gestureEvents = ['onGestureHandlerEvent', 'onGestureHandlerStateChange'];

/** Registers the events of the gesture handler as direct events, where React Native still has a table of those. */
function registerGestureEvents() {
  const { genericDirectEventTypes } = UIManager as {
    genericDirectEventTypes?: Record<string, { registrationName: string }>;
  };
  if (!genericDirectEventTypes) return;
  for (const name of gestureEvents) genericDirectEventTypes[name] = { registrationName: name };
}

export const appEntry: AppEntry = {
  registerRoot(name, component) {
    enableScreens(true);
    I18nManager.allowRTL(false);
    LogBox.ignoreAllLogs();
    registerGestureEvents();
    AppRegistry.registerComponent(name, () => component);
  },
};
