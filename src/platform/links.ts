import { Linking } from 'react-native';

import type { Links } from './links.types';

export const links: Links = {
  initial: () => Linking.getInitialURL(),
  onOpen: (listener) => Linking.addEventListener('url', listener),
  async open(url) {
    await Linking.openURL(url);
  },
  hasAddressBar: false,
};
