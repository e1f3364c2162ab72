import { config } from '@/app/config';
import { openWebAddress } from '@/app/utils/links';
import { navigateFromURL } from '@/navigation/navigateFromURL';
import type { AppNavigation } from '@/navigation/routes';
import type { LoadRequest } from '@/platform/webView.types';

import { isSameOrigin } from './addresses';

interface LinkRule {
  /** The address of the page itself. */
  uri: string;
  navigation: AppNavigation;
  sendTapEvent?: (url: string) => void;
}

/** Returns whether a page may load an address itself. If not, it opens in the app's own screens, or in another app. */
export function handleLink({ url, isTopFrame }: LoadRequest, { uri, navigation, sendTapEvent }: LinkRule): boolean {
  const opensInPage = url === uri || url === 'about:blank' || isSameOrigin(url, config.app.embeddedAppURL);
  if (!isTopFrame || opensInPage) return true;
  sendTapEvent?.(url);
  // Only after this function has returned, so that the web view gets its answer first.
  setTimeout(() => {
    if (/^(mailto|tel):/i.test(url)) void openWebAddress(url, { alsoMailAndPhone: true });
    else navigateFromURL(navigation, url);
  });
  return false;
}
