import {
  CommonActions,
  StackActions,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';

import { getActiveRouteName } from './getActiveRouteName';
import { stacksWithout } from './openRoutes';
import { isTabHome } from './places';
import type { RouteName, RouteParams } from './routes';
import { wasHeldBack, withoutAsking } from './useAskBeforeLeaving';

type WholeContainer = NavigationContainerRef<ParamListBase>;

export type Container = Pick<WholeContainer, 'dispatch' | 'getRootState' | 'isReady'> &
  Partial<Pick<WholeContainer, 'addListener'>>;

/** Where to go. With a `key`, the same instance of the route is opened again and again. */
export interface Destination<Name extends RouteName = RouteName> {
  name: Name;
  key?: string | null;
  params?: RouteParams[Name];
}

export type AnyDestination = { [Name in RouteName]: Destination<Name> }[RouteName];

/** How a navigation has ended: the screen is open, a form with unsaved changes holds it, or the app is starting. */
export type Ending = 'arrived' | 'held' | 'waits';

const RETRY_MS = 300;

let navigator: Container | null = null;

const readyNavigator = (): Container | null => (navigator?.isReady() ? navigator : null);

function dispatchNavigate(container: Container, { name, key, params }: Destination): void {
  const payload = { name, ...(key ? { key } : {}), ...(params ? { params } : {}) };
  container.dispatch({ type: 'NAVIGATE', payload });
}

/** Opens the screens one after the other, each above the last. */
function openAll(container: Container, [first, ...above]: readonly Destination[]): Ending {
  if (!first) return 'arrived';
  const { follow } = NavigationService;
  const goOn = () => void openAll(container, above);
  const open = () => dispatchNavigate(container, first);
  let ending: Ending = 'arrived';
  const opened = follow(() => {
    if (wasHeldBack(open, (leave) => void follow(leave).then(goOn))) ending = 'held';
  });
  if (ending === 'arrived') void opened.then(goOn);
  return ending;
}

/** Moves the user between screens, for code outside of screens. */
export const NavigationService = {
  /** Called by the root navigator alone. */
  setTopLevelNavigator(container: Container | null): void {
    navigator = container;
  },

  /**
   * Opens a screen, and others above it, and tells how that ended. While the app is starting, as after a tapped push
   * message, it waits for the navigator. What a form holds back opens when its writer leaves it after all.
   */
  navigate<Name extends RouteName>(destination: Destination<Name>, ...above: AnyDestination[]): Ending {
    const way = [destination, ...above];
    const ready = readyNavigator();
    if (ready) return openAll(ready, way);
    const timer = setInterval(() => {
      const container = readyNavigator();
      if (!container) return;
      clearInterval(timer);
      openAll(container, way);
    }, RETRY_MS);
    return 'waits';
  },

  back(): void {
    navigator?.dispatch(CommonActions.goBack());
  },

  /** Replaces everything in the root stack with this one route. */
  reset<Name extends RouteName>({ name, key, params }: Destination<Name>): void {
    const container = readyNavigator();
    if (!container) return;
    const state = { index: 0, routes: [{ name, key: key ?? undefined, params }] };
    withoutAsking(() => container.dispatch({ ...CommonActions.reset(state), target: container.getRootState()?.key }));
  },

  resetToFeed(): void {
    NavigationService.reset({ name: 'Main', key: null });
  },

  /**
   * Closes all screens above the first, before that one is replaced, too. If both happened in one change, the browser's
   * back button would still lead to the closed screens.
   */
  async popToTop(): Promise<void> {
    const container = readyNavigator();
    const root = container?.getRootState();
    const stack = root && root.index > 0 ? root : root?.routes[0]?.state;
    if (!container || !stack?.index) return;
    await NavigationService.follow(() =>
      withoutAsking(() => container.dispatch({ ...StackActions.popToTop(), target: stack.key })),
    );
  },

  /**
   * Makes a change, and waits until all listeners have heard of it. A browser's history would otherwise take it and the
   * next change for one, and its back button would skip the screens between.
   */
  async follow(change: () => void): Promise<void> {
    const container = readyNavigator();
    const before = container?.getRootState();
    let stop: (() => void) | undefined;
    const followed = new Promise<void>((resolve) => {
      stop = container?.addListener?.('state', () => resolve());
    });
    change();
    if (stop && container?.getRootState() !== before) await followed;
    stop?.();
  },

  /**
   * Closes a route wherever it is open, and no other one: after a save, for instance, when the member may be somewhere
   * else by now. With params, closes only the screens of the same record.
   */
  close<Name extends RouteName>(name: Name, params?: RouteParams[Name]): void {
    const container = readyNavigator();
    const root = container?.getRootState();
    if (!container || !root) return;
    withoutAsking(() => {
      for (const state of stacksWithout(root, { name, params })) {
        container.dispatch({ ...CommonActions.reset(state), target: state.key });
      }
    });
  },

  /**
   * Calls `lead` as soon as the home of a tab is in front, where it interrupts nobody. If several wait and the first
   * one opens a screen, the next one has its turn when such a home is in front again.
   */
  leadFromHome(lead: () => void): void {
    const container = readyNavigator();
    const isThere = () => isTabHome(NavigationService.getRouteName() ?? '');
    if (!container?.addListener || isThere()) {
      lead();
      return;
    }
    const stop = container.addListener('state', () => {
      if (!isThere()) return;
      stop();
      lead();
    });
  },

  /** Opens a new instance on top of the stack in front; dropped while the app is still starting. */
  push<Name extends RouteName>(name: Name, params: RouteParams[Name]): void {
    readyNavigator()?.dispatch(StackActions.push(name, params));
  },

  /** Whether a route is open, also below others. */
  isOpen(name: RouteName): boolean {
    const root = NavigationService.getNavigationState();
    return root !== null && stacksWithout(root, { name }).length > 0;
  },

  getNavigationState(): NavigationState | null {
    return readyNavigator()?.getRootState() ?? null;
  },

  getRouteName(): string | null {
    return getActiveRouteName(NavigationService.getNavigationState());
  },
};
