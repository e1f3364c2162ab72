import { Platform } from 'react-native';

const isBrowser = Platform.OS === 'web';

/** Tells screen readers that a button is switched on: browsers call that "pressed", phones "selected". */
export const toggleState = (isOn: boolean) => (isBrowser ? { 'aria-pressed': isOn } : { 'aria-selected': isOn });

/** The same for a tab, one of several sections of which one is shown. The row of tabs has the role "tablist". */
export const tabState = (isShown: boolean) =>
  ({ accessibilityRole: isBrowser ? 'tab' : 'button', 'aria-selected': isShown }) as const;
