import type { NavigationState } from '@react-navigation/native';

import type { Opening } from './renamedRoutes';
import type { ScreenEntry } from './screenLists';
import { stackScreens } from './stackScreens';

const entries: readonly ScreenEntry[] = Object.values(stackScreens).flatMap(({ screens }) => [...screens]);

/** The id by the rule of the screen: two dishes have different ids, while the settings have none. */
function idOf({ name, params }: Opening): string | undefined {
  const entry = entries.find((candidate) => candidate.name === name && candidate.getId);
  return entry?.getId?.({ params } as never);
}

const nestedIn = ({ state }: { state?: unknown }) => state as NavigationState | undefined;

/** The stacks with this route, in their state without it. With params, only the route of that record counts. */
export function stacksWithout(state: NavigationState, meant: Opening): NavigationState[] {
  const isMeant = (route: Opening) =>
    route.name === meant.name && (meant.params === undefined || idOf(route) === idOf(meant));
  /** A stack above the tabs is closed with its last screen. */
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
