import { findFocusedRoute, type NavigationState, type PartialState } from '@react-navigation/native';

import { readParams, writeParams } from './addressParams';
import { type ScreenLink, screenLinks } from './linkTable';
import { findNavigators, homeScreenOf, isNavigator } from './navigators';
import type { ScreenName } from './screenParams';
import { readSitePath } from './sitePath';

type State = Parameters<typeof findFocusedRoute>[0];
type Params = Record<string, unknown>;

/** Begins the address of a screen that has no page on the web site: "/open/Settings". */
const PREFIX = 'open';

function withQuery(path: string, values: Record<string, string>): string {
  const query = new URLSearchParams(values).toString();
  return query ? `${path}?${query}` : path;
}

/** The screen's address on the web site; undefined if it has none, or if the params do not fit into it. */
function publicAddress(name: string, params: Params): string | undefined {
  const link = screenLinks[name as ScreenName] as ScreenLink<Params> | undefined;
  if (!link || link.isFor?.(params) === false) return undefined;
  const textOf = (param: string) => String(link.stringify?.[param]?.(params[param] as never) ?? params[param] ?? '');
  const segments = link.path.split('/').map((segment) => {
    // ":type" stands for the param `type`, and ":type?" for one that may be missing.
    const [, param, optional] = /^:(\w+)(\?)?$/.exec(segment) ?? [];
    if (!param) return segment;
    const text = textOf(param);
    return text || optional ? encodeURIComponent(text) : undefined;
  });
  if (segments.includes(undefined)) return undefined;
  const query = Object.fromEntries(
    (link.query ?? []).map((param) => [param, textOf(param)]).filter(([, text]) => text),
  );
  return withQuery(`/${segments.filter(Boolean).join('/')}`, query);
}

/** What a browser's address bar shows for the screen in front, so that a reload opens it again. */
export function addressOf(state: State): string {
  const route = findFocusedRoute(state);
  // Only the welcome screens have no tabs below them, and after a reload they come back by themselves.
  const isOverTabs = state.routes.some(({ name }) => name === 'Main');
  if (!route || !isOverTabs || isNavigator(route.name)) return '/';
  const params = (route.params ?? {}) as Params;
  return publicAddress(route.name, params) ?? withQuery(`/${PREFIX}/${route.name}`, writeParams(params));
}

/**
 * The navigation state for an address that begins with "/open": its screen, and the screens that belong below it.
 * Undefined for any other address. Only browsers use such addresses. Strangers can write them too, so `readParams`
 * checks the params.
 */
export function stateFromAddress(address: string): PartialState<NavigationState> | undefined {
  const { segments, query } = readSitePath(address) ?? { segments: [], query: new URLSearchParams() };
  const [prefix, name] = segments;
  if (prefix !== PREFIX || !name || segments.length > 2 || name === 'Main') return undefined;
  const screen = { name, params: isNavigator(name) ? undefined : readParams(query, query.keys()) };
  // The navigators around the screen: `Main` and a tab, or only a stack above the tabs.
  const [rootRoute, tab] = findNavigators(name) ?? [];
  // Directly above the tabs.
  if (!rootRoute) return { routes: [{ name: 'Main' }, screen] };
  // In a stack that lies above the tabs.
  if (!tab) return { routes: [{ name: 'Main' }, { name: rootRoute, state: { routes: [screen] } }] };
  // In a tab, above the tab's first screen.
  const home = homeScreenOf(tab);
  const tabScreens = name === home ? [screen] : [{ name: home }, screen];
  return { routes: [{ name: rootRoute, state: { routes: [{ name: tab, state: { routes: tabScreens } }] } }] };
}
