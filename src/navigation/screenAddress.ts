import { findFocusedRoute, type NavigationState, type PartialState } from '@react-navigation/native';

import { screenLinks } from './linkTable';
import { homeOf, isNavigator, placeOf } from './places';
import type { ScreenName } from './screenParams';

type State = Parameters<typeof findFocusedRoute>[0];
type Params = Record<string, unknown>;

const START = '/open/';

/** As much of a param as fits an address: of a record only what identifies it, of a function nothing. */
function brief(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(brief);
  if (typeof value !== 'object' || value === null) return value;
  const { _id, id, slug, slugId } = value as Params;
  const identity = { _id, id, slug, slugId };
  return Object.values(identity).some(Boolean) ? identity : undefined;
}

function readValue(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Texts stand as they are, unless they would be read as something else. */
const writeValue = (value: unknown): string | undefined =>
  typeof value === 'string' && readValue(value) === value ? value : JSON.stringify(brief(value));

function withQuery(path: string, values: Record<string, string | undefined>): string {
  const given = Object.entries(values).filter(([, text]) => text);
  const query = new URLSearchParams(given as [string, string][]).toString();
  return query ? `${path}?${query}` : path;
}

/** The address on the web site, when the screen has one and its params can be told by it. */
function publicAddress(name: string, params: Params): string | undefined {
  const link = screenLinks[name as ScreenName];
  if (!link) return undefined;
  const textOf = (param: string) =>
    String(link.stringify?.[param]?.(params[param] as never) ?? params[param] ?? '');
  let isComplete = true;
  const path = link.path.replace(/\/:(\w+)(\?)?/g, (_, param: string, optional?: string) => {
    const text = textOf(param);
    isComplete &&= Boolean(text || optional);
    return text && `/${encodeURIComponent(text)}`;
  });
  const others = Object.keys(link.stringify ?? {}).filter((param) => !link.path.includes(`:${param}`));
  const query = Object.fromEntries(others.map((param) => [param, textOf(param)]));
  return isComplete ? withQuery(`/${path}`, query) : undefined;
}

/** What a browser's address bar shows for the screen in front, so that a reload opens it again. */
export function addressOf(state: State): string {
  const route = findFocusedRoute(state);
  // Over no tabs stand the welcome screens; they come back by themselves.
  const isOverTabs = state.routes.some(({ name }) => name === 'Main');
  if (!route || !isOverTabs || isNavigator(route.name)) return '/';
  const params = (route.params ?? {}) as Params;
  const values = Object.entries(params).map(([param, value]) => [param, writeValue(value)]);
  return (
    publicAddress(route.name, params) ??
    withQuery(`${START}${route.name}`, Object.fromEntries(values))
  );
}

export const isScreenAddress = (path: string): boolean => path.replace(/^\/+/, '/').startsWith(START);

/** The screen of such an address, with what belongs underneath it. */
export function stateFromAddress(address: string): PartialState<NavigationState> {
  const { pathname, searchParams } = new URL(address, 'http://app');
  const values = [...searchParams].map(([param, text]) => [param, readValue(text)]);
  const name = pathname.slice(START.length);
  const screen = { name, params: Object.fromEntries(values) as object };
  const [route, tab] = placeOf(name) ?? [];
  if (!route) return { routes: [{ name: 'Main' }, screen] };
  if (!tab) return { routes: [{ name: 'Main' }, { name: route, state: { routes: [screen] } }] };
  const home = homeOf(tab);
  const routes = name === home ? [screen] : [{ name: home }, screen];
  return { routes: [{ name: route, state: { routes: [{ name: tab, state: { routes } }] } }] };
}
