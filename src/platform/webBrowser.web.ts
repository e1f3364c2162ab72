import { openTab } from './browser/openTab';
import type { WebBrowser } from './webBrowser.types';

/** The page that is open above the app, for tests, which have no browser. */
export const openPage: { url: string | null } = { url: null };

let tab: Window | null = null;

export const webBrowser: WebBrowser = {
  async open(url) {
    if (typeof document === 'undefined') openPage.url = url;
    else tab = await openTab(url);
  },
  async close() {
    openPage.url = null;
    tab?.close();
    tab = null;
  },
};
