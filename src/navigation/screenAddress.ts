import { findFocusedRoute, type NavigationState, type PartialState } from '@react-navigation/native';

import { readParams, writeParams } from './addressParams';
import { type ScreenLink, screenLinks } from './linkTable';
import { findNavigators, homeScreenOf, isNavigator } from './navigators';
import type { ScreenName } from './screenParams';
import { readSitePath } from './sitePath';

type State = Parameters<typeof findFocusedRoute>[0];
type Params = Record<string, unknown>;

/** The first part of the address of a screen that has no page on the web site. */
const START = 'open';

function withQuery(path: string, values: Record<string, string>): string {
  const query = new URLSearchParams(values).toString();
  return query ? `${path}?${query}` : path;
}

/** The address on the web site, if the screen has one and the params fit into it. */
function publicAddress(name: string, params: Params): string | undefined {
  const link = screenLinks[name as ScreenName] as ScreenLink<Params> | undefined;
  if (!link || link.isFor?.(params) === false) return undefined;
  const textOf = (param: string) => String(link.stringify?.[param]?.(params[param] as never) ?? params[param] ?? '');
  let isComplete = true;
  const path = link.path.replace(/\/:(\w+)(\?)?/g, (_, param: string, optional?: string) => {
    const text = textOf(param);
    isComplete &&= Boolean(text || optional);
    return text && `/${encodeURIComponent(text)}`;
  });
  const query = Object.fromEntries(
    (link.query ?? []).map((param) => [param, textOf(param)]).filter(([, text]) => text),
  );
  return isComplete ? withQuery(`/${path}`, query) : undefined;
}

/** What a browser's address bar shows for the screen in front, so that a reload opens it again. */
export function addressOf(state: State): string {
  const route = findFocusedRoute(state);
  // Only the welcome screens have no tabs below them, and after a reload they come back by themselves.
  const isOverTabs = state.routes.some(({ name }) => name === 'Main');
  if (!route || !isOverTabs || isNavigator(route.name)) return '/';
  const params = (route.params ?? {}) as Params;
  return publicAddress(route.name, params) ?? withQuery(`/${START}/${route.name}`, writeParams(params));
}

/**
 * The screen of an address that begins with "/open", with the screens that belong below it; nothing for any other
 * address. Only browsers have such addresses. Strangers can write them too, so `readParams` checks the params.
 */
export function stateFromAddress(address: string): PartialState<NavigationState> | undefined {
  const { segments, query } = readSitePath(address) ?? { segments: [], query: new URLSearchParams() };
  const [start, name] = segments;
  if (start !== START || !name || segments.length > 2 || name === 'Main') return undefined;
  const screen = { name, params: isNavigator(name) ? undefined : readParams(query, query.keys()) };
  const [route, tab] = findNavigators(name) ?? [];
  if (!route) return { routes: [{ name: 'Main' }, screen] };
  if (!tab) return { routes: [{ name: 'Main' }, { name: route, state: { routes: [screen] } }] };
  const home = homeScreenOf(tab);
  const routes = name === home ? [screen] : [{ name: home }, screen];
  return { routes: [{ name: route, state: { routes: [{ name: tab, state: { routes } }] } }] };
}
