import {
  findFocusedRoute,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';

import { linkPrefixes } from '@/app/config';
import { parseAddress } from '@/app/utils/parseAddress';
import { links } from '@/platform/links';

import { readParams } from './addressParams';
import { linkTable, type LinkTable, pathSynonyms, screenLinks, siteSections } from './linkTable';
import { findNavigators, homeScreenOf, isTab } from './navigators';
import type { ScreenName } from './screenParams';
import { addressOf, stateFromAddress } from './screenAddress';
import { readSitePath } from './sitePath';

type LinkedState = PartialState<NavigationState>;

const sections = siteSections.join('|');

/** The address of a section, with or without "/explore". */
const exploreLink = new RegExp(`^/(${sections})$|/explore/(${sections}|marketplace)(/|$)`);

/** Replaces the beginning of a path if the link table has the same page under another address (`pathSynonyms`). */
export function normalizePath(path: string): string {
  const [siteStart, tableStart] = Object.entries(pathSynonyms).find(([start]) => path.startsWith(start)) ?? ['', ''];
  return tableStart + path.slice(siteStart.length);
}

/** A link may match in a tab that does not have its screen. The screen then moves to a tab that has it. */
function inTabWithScreen(state: LinkedState): LinkedState {
  const tabRoute = state.routes[0]?.state?.routes[0];
  const screen = tabRoute?.state?.routes.at(-1);
  if (!tabRoute || !screen || !isTab(tabRoute.name)) return state;
  const [main, tab] = findNavigators(screen.name, tabRoute.name) ?? [];
  if (!main || !tab || tab === tabRoute.name) return state;
  const stack = { routes: [{ name: homeScreenOf(tab) }, screen] };
  return { routes: [{ name: main, state: { routes: [{ name: tab, state: stack }] } }] };
}

/** The navigation state for a path of the web site, according to `table`; undefined if no link there matches. */
export function customGetStateFromPath(path: string, table: LinkTable): LinkedState | undefined {
  const address = readSitePath(path);
  if (!address) return undefined;
  const { segments, query } = address;
  const fullPath = `/${segments.map(encodeURIComponent).join('/')}`;
  const isSection = exploreLink.test(fullPath);
  if (isSection) query.set('sectionKey', segments.at(-1) ?? '');

  const state = getStateFromPath<object>(isSection ? '/explore' : normalizePath(fullPath), table);
  if (!state) return undefined;
  const screen: { name?: string; params?: object } = findFocusedRoute(state) ?? {};
  const params = readParams(query, screenLinks[screen.name as ScreenName]?.query ?? []);
  if (Object.keys(params).length > 0) screen.params = { ...params, ...screen.params };
  return inTabWithScreen(state);
}

/** How addresses open the app, and in the browser what the address bar shows. */
export const linking: LinkingOptions<object> = {
  prefixes: linkPrefixes,
  config: linkTable,
  getInitialURL: () => links.initial(),
  getStateFromPath: (path) =>
    (links.hasAddressBar ? stateFromAddress(path) : undefined) ?? customGetStateFromPath(path, linkTable),
  getPathFromState: addressOf,
};

/** An address taken apart, with the words of its path and its query; null if it is invalid. */
export function parseURL(url: string) {
  const address = parseAddress(url);
  if (!address?.pathname) return null;
  const { protocol, host, hostname, port, pathname, search, hash, href, searchParams } = address;
  const query: Record<string, string> = Object.fromEntries(searchParams);
  const splitPaths = pathname.split('/').filter(Boolean);
  return { protocol, host, hostname, port, pathname, search, hash, href, splitPaths, query };
}
