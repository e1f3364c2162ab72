import { getActionFromState } from '@react-navigation/native';

import { config, linkPrefixes } from '@/app/config';
import { openWebAddress } from '@/app/utils/links';

import { customGetStateFromPath, normalizePath, parseURL } from './linking';
import { linkTable, linkTableOf } from './linkTable';
import { tabWithHome } from './navigators';

/** What this module needs of the navigation object of the screen with the link. */
interface Navigation {
  getState(): { routeNames?: readonly string[] } | undefined;
  navigate(name: string, params?: object): void;
}

const { webRootURL } = config.app;

const ownSites = [...linkPrefixes, webRootURL].map(parseURL).filter((site) => site !== null);

/** The path of an address on the product's own site; undefined for any other address. */
function ownPath(url: string): string | undefined {
  if (url.startsWith('/')) return url;
  const { host, pathname, hash } = parseURL(url) ?? { host: '', pathname: '', hash: '' };
  const site = ownSites.find((own) => own.host === host && pathname.startsWith(own.pathname));
  return site && `/${pathname.slice(site.pathname.length)}${hash}`;
}

/** Opens a tapped link in the tab where the user is, or in the system's browser. */
export function navigateFromURL(navigation: Navigation, url: string): void {
  const path = ownPath(url);
  // The first screen of the current stack tells which tab this is.
  const home = navigation.getState()?.routeNames?.[0];
  const table = home === undefined ? linkTable : linkTableOf(tabWithHome(home));
  const state = path === undefined ? undefined : customGetStateFromPath(normalizePath(path), table);
  const action = state && getActionFromState(state, linkTable);
  if (action?.type === 'NAVIGATE') {
    navigation.navigate(action.payload.name, action.payload.params);
    return;
  }
  void openWebAddress(url.startsWith('/') ? `${webRootURL}${url.slice(1)}` : url);
}
