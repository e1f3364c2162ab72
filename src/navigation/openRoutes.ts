import type { NavigationState } from '@react-navigation/native';

import type { Opening } from './renamedRoutes';
import type { ScreenEntry } from './screenLists';
import { stackScreens } from './stackScreens';

const entries: readonly ScreenEntry[] = Object.values(stackScreens).flatMap(({ screens }) => [...screens]);

/** By the id rules of the screens: two dishes are two things, the settings are always the same. */
function idOf({ name, params }: Opening): string | undefined {
  const entry = entries.find((candidate) => candidate.name === name && candidate.getId);
  return entry?.getId?.({ params } as never);
}

const nestedIn = ({ state }: { state?: unknown }) => state as NavigationState | undefined;

/** The stacks in which a route is open, as they are when it is closed; with params, the route of that thing. */
export function stacksWithout(state: NavigationState, meant: Opening): NavigationState[] {
  const isMeant = (route: Opening) =>
    route.name === meant.name && (meant.params === undefined || idOf(route) === idOf(meant));
  /** A stack over the tabs goes with its last screen. */
  const stays = (route: NavigationState['routes'][number]): boolean => {
    const inner = nestedIn(route);
    return !isMeant(route) && (inner?.type !== 'stack' || inner.routes.some(stays));
  };

  const routes = state.type === 'stack' ? state.routes.filter(stays) : state.routes;
  const inner = routes.flatMap((route) => {
    const nested = nestedIn(route);
    return nested ? stacksWithout(nested, meant) : [];
  });
  if (routes.length === state.routes.length) return inner;
  const home = state.routeNames.includes('Main') ? 'Main' : (state.routeNames[0] ?? '');
  if (routes.length === 0) routes.push({ name: home, key: home });
  return [{ ...state, index: routes.length - 1, routes }, ...inner];
}
