import type { NavigationState } from '@react-navigation/native';

import type { NamedRoute } from './renamedRoutes';
import type { ScreenEntry } from './screenLists';
import { stackScreens } from './stackScreens';

const entries: readonly ScreenEntry[] = Object.values(stackScreens).flatMap(({ screens }) => [...screens]);

/** What the screen's `getId` returns: the id of the record for the page of a dish, nothing for the settings. */
function screenIdOf({ name, params }: NamedRoute): string | undefined {
  const entry = entries.find((candidate) => candidate.name === name && candidate.getId);
  return entry?.getId?.({ params } as never);
}

const nestedStateOf = ({ state }: { state?: unknown }) => state as NavigationState | undefined;

/**
 * For closing a route that may be open in several stacks: returns a new state, without the route, for each of these
 * stacks. The caller then resets them one by one. If `target` has params, only the page of the same record is closed.
 */
export function stacksWithout(state: NavigationState, target: NamedRoute): NavigationState[] {
  const isTarget = (route: NamedRoute) =>
    route.name === target.name && (target.params === undefined || screenIdOf(route) === screenIdOf(target));
  /** The target itself closes, and so does a stack above the tabs if nothing else is open in it. */
  const staysOpen = (route: NavigationState['routes'][number]): boolean => {
    const inner = nestedStateOf(route);
    return !isTarget(route) && (inner?.type !== 'stack' || inner.routes.some(staysOpen));
  };

  const routes = state.type === 'stack' ? state.routes.filter(staysOpen) : state.routes;
  const inner = routes.flatMap((route) => {
    const nested = nestedStateOf(route);
    return nested ? stacksWithout(nested, target) : [];
  });
  if (routes.length === state.routes.length) return inner;
  // A stack cannot be empty, so it gets its first screen.
  const home = state.routeNames.includes('Main') ? 'Main' : (state.routeNames[0] ?? '');
  if (routes.length === 0) routes.push({ name: home, key: home });
  return [{ ...state, index: routes.length - 1, routes }, ...inner];
}
