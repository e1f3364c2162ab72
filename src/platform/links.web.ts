import type { Links } from './links.types';
import { openTab } from './browser/openTab';

const listeners = new Set<(event: { url: string }) => void>();
const hasPage = typeof document !== 'undefined';

/** Read at once: the app changes the page's address as soon as it shows its first screen. */
const initialLink = hasPage ? window.location.href : null;

/** Brings a link to the running app, for tests. */
export const deliverLink = (url: string): void => {
  for (const listener of [...listeners]) listener({ url });
};

/** The links that were opened in tests, which have no page. */
export const openedLinks: string[] = [];

export const links: Links = {
  initial: async () => initialLink,
  onOpen(listener) {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },
  async open(url) {
    if (hasPage) await openTab(url);
    else openedLinks.push(url);
  },
  hasAddressBar: true,
};
