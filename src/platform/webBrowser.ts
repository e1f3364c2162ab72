import { dismissBrowser, openBrowserAsync } from 'expo-web-browser';

import type { WebBrowser } from './webBrowser.types';

export const webBrowser: WebBrowser = {
  async open(url) {
    await openBrowserAsync(url);
  },
  async close() {
    // Only iOS can close its page from here; Android's makes way by itself when a link leads back.
    try {
      await dismissBrowser();
    } catch {
      // No page is open.
    }
  },
};
