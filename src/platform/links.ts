import { Linking } from 'react-native';

import { holdPresses } from './latePress';
import type { Links } from './links.types';
import { restartMark } from './restartMark';

/**
 * The link that opened the app before it restarted itself. Such a restart only loads the JavaScript again. So the phone
 * goes on reporting this link as the one that opened the app, until the app is closed.
 */
let linkBeforeRestart: string | null | undefined;

export const links: Links = {
  async initial() {
    const link = await Linking.getInitialURL();
    if (restartMark.take()) linkBeforeRestart = link;
    return link === linkBeforeRestart ? null : link;
  },
  onOpen: (listener) => Linking.addEventListener('url', listener),
  async open(url) {
    // Otherwise the second of two quick presses would open the link again.
    holdPresses();
    await Linking.openURL(url);
  },
  hasAddressBar: false,
};
