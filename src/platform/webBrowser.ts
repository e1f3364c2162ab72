import { dismissBrowser, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';

import { device } from './device';
import { links } from './links';
import type { WebBrowser } from './webBrowser.types';

export const webBrowser: WebBrowser = {
  async open(url, toolbarColor) {
    const page = openBrowserAsync(url, {
      toolbarColor,
      controlsColor: 'white',
      secondaryToolbarColor: 'black',
      dismissButtonStyle: 'done',
      // On Android, this hides the address bar during scrolling; on iOS it would collapse the toolbar.
      enableBarCollapsing: device.os === 'android',
      enableDefaultShareMenuItem: true,
      presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN,
      showInRecents: true,
      showTitle: true,
    });
    await page.catch(() => links.open(url));
  },
  async close() {
    // Only iOS can close the page from here. On Android the page closes by itself when a link leads back to the app.
    try {
      await dismissBrowser();
    } catch {
      // No page is open.
    }
  },
};
