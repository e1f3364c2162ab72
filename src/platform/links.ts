import { Linking } from 'react-native';

import { pictureChanged } from './latePress';
import type { Links } from './links.types';

export const links: Links = {
  initial: () => Linking.getInitialURL(),
  onOpen: (listener) => Linking.addEventListener('url', listener),
  async open(url) {
    // The second of two quick presses would open it once more.
    pictureChanged(Infinity);
    await Linking.openURL(url);
  },
  hasAddressBar: false,
};
