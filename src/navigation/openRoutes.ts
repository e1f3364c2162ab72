import type { NavigationState } from '@react-navigation/native';

import type { NamedRoute } from './renamedRoutes';
import type { ScreenEntry } from './screenLists';
import { stackScreens } from './stackScreens';

const entries: readonly ScreenEntry[] = Object.values(stackScreens).flatMap(({ screens }) => [...screens]);

/** The id by the screen's `getId`: two dishes have different ids, while the settings have none. */
function screenIdOf({ name, params }: NamedRoute): string | undefined {
  const entry = entries.find((candidate) => candidate.name === name && candidate.getId);
  return entry?.getId?.({ params } as never);
}

const nestedStateOf = ({ state }: { state?: unknown }) => state as NavigationState | undefined;

/** The new state of every stack that contains this route, without it. With params, only that record's route counts. */
export function stacksWithout(state: NavigationState, target: NamedRoute): NavigationState[] {
  const isTarget = (route: NamedRoute) =>
    route.name === target.name && (target.params === undefined || screenIdOf(route) === screenIdOf(target));
  /** A stack above the tabs is closed with its last screen. */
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
  const home = state.routeNames.includes('Main') ? 'Main' : (state.routeNames[0] ?? '');
  if (routes.length === 0) routes.push({ name: home, key: home });
  return [{ ...state, index: routes.length - 1, routes }, ...inner];
}
