import { Linking } from 'react-native';

import { holdPresses } from './latePress';
import type { Links } from './links.types';
import { ownRestart } from './ownRestart';

/** The link of the start before this one; a phone keeps it as long as the app has not ended. */
let former: string | null | undefined;

export const links: Links = {
  async initial() {
    const link = await Linking.getInitialURL();
    if (ownRestart.take()) former = link;
    return link === former ? null : link;
  },
  onOpen: (listener) => Linking.addEventListener('url', listener),
  async open(url) {
    // The second of two quick presses would open it once more.
    holdPresses();
    await Linking.openURL(url);
  },
  hasAddressBar: false,
};
