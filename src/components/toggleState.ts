import { Platform } from 'react-native';

const isBrowser = Platform.OS === 'web';

/** Tells who hears the screen that a button is switched on: browsers call that pressed, phones selected. */
export const toggleState = (isOn: boolean) => (isBrowser ? { 'aria-pressed': isOn } : { 'aria-selected': isOn });

/** The same for one of several, of which one is shown. Its row has the role "tablist". */
export const tabState = (isShown: boolean) =>
  ({ accessibilityRole: isBrowser ? 'tab' : 'button', 'aria-selected': isShown }) as const;
