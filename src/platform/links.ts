import { Linking } from 'react-native';

import { holdPresses } from './latePress';
import type { Links } from './links.types';
import { ownRestart } from './ownRestart';

/** The link that opened the app before it restarted itself. Phones report it again until the app has ended. */
let former: string | null | undefined;

export const links: Links = {
  async initial() {
    const link = await Linking.getInitialURL();
    if (ownRestart.take()) former = link;
    return link === former ? null : link;
  },
  onOpen: (listener) => Linking.addEventListener('url', listener),
  async open(url) {
    // Otherwise the second of two quick presses would open the link again.
    holdPresses();
    await Linking.openURL(url);
  },
  hasAddressBar: false,
};
