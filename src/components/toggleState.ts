import { Platform } from 'react-native';

const isBrowser = Platform.OS === 'web';

/** Tells screen readers that a button is switched on: browsers call that "pressed", phones "selected". */
export const toggleState = (isOn: boolean) => (isBrowser ? { 'aria-pressed': isOn } : { 'aria-selected': isOn });

/** Tells screen readers that a button is a tab, and whether its section is shown. Its row needs the role "tablist". */
export const tabState = (isShown: boolean) =>
  ({ accessibilityRole: isBrowser ? 'tab' : 'button', 'aria-selected': isShown }) as const;
