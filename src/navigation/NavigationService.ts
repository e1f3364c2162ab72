import {
  CommonActions,
  StackActions,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';

import { getActiveRouteName } from './getActiveRouteName';
import { isTabHome } from './navigators';
import type { RouteName, RouteParams } from './routes';
import { stacksWithout } from './stacksWithout';
import { wasHeldBack, withoutAsking } from './useAskBeforeLeaving';

type WholeContainer = NavigationContainerRef<ParamListBase>;

export type Container = Pick<WholeContainer, 'dispatch' | 'getRootState' | 'isReady'> &
  Partial<Pick<WholeContainer, 'addListener'>>;

/** Where to go. With a `key`, a route that is already open under that key is shown again, instead of a new one. */
export interface Destination<Name extends RouteName = RouteName> {
  name: Name;
  key?: string | null;
  params?: RouteParams[Name];
}

export type AnyDestination = { [Name in RouteName]: Destination<Name> }[RouteName];

/** `arrived`: the screen is open. `held`: a form asks about unsaved changes first. `waits`: the app is starting. */
export type NavigationResult = 'arrived' | 'held' | 'waits';

const RETRY_MS = 300;

let navigator: Container | null = null;

const readyNavigator = (): Container | null => (navigator?.isReady() ? navigator : null);

function dispatchNavigate(container: Container, { name, key, params }: Destination): void {
  const payload = { name, ...(key ? { key } : {}), ...(params ? { params } : {}) };
  container.dispatch({ type: 'NAVIGATE', payload });
}

/** Opens the screens, each above the one before. If a form holds one back, the others wait until the form is left. */
function openAll(container: Container, [first, ...others]: readonly Destination[]): NavigationResult {
  if (!first) return 'arrived';
  const { changeAndWait } = NavigationService;
  const openRest = () => void openAll(container, others);
  const open = () => dispatchNavigate(container, first);
  let result: NavigationResult = 'arrived';
  const opened = changeAndWait(() => {
    const openRestAfter = (leaveForm: () => void) => void changeAndWait(leaveForm).then(openRest);
    if (wasHeldBack(open, openRestAfter)) result = 'held';
  });
  if (result === 'arrived') void opened.then(openRest);
  return result;
}

/** Moves the user between screens, for code outside of screens. */
export const NavigationService = {
  /** Called by the root navigator alone. */
  setTopLevelNavigator(container: Container | null): void {
    navigator = container;
  },

  /**
   * Opens a screen, and others above it. While the app is starting, as after a tapped push message, it waits for the
   * navigator. If a form with unsaved changes holds the screen back, it opens when the member has left the form.
   */
  navigate<Name extends RouteName>(destination: Destination<Name>, ...above: AnyDestination[]): NavigationResult {
    const destinations = [destination, ...above];
    const ready = readyNavigator();
    if (ready) return openAll(ready, destinations);
    const timer = setInterval(() => {
      const container = readyNavigator();
      if (!container) return;
      clearInterval(timer);
      openAll(container, destinations);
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
   * Closes all screens above the first. Call it before you replace the first one, too: if both happened in one change,
   * the browser's back button would still lead to the closed screens.
   */
  async popToTop(): Promise<void> {
    const container = readyNavigator();
    const root = container?.getRootState();
    const stack = root && root.index > 0 ? root : root?.routes[0]?.state;
    if (!container || !stack?.index) return;
    await NavigationService.changeAndWait(() =>
      withoutAsking(() => container.dispatch({ ...StackActions.popToTop(), target: stack.key })),
    );
  },

  /**
   * Changes the open screens, and waits until all listeners know of it. Without the wait, the browser's history would
   * merge this change with the next one, and the browser's back button would skip the screens in between.
   */
  async changeAndWait(change: () => void): Promise<void> {
    const container = readyNavigator();
    const before = container?.getRootState();
    let stop: (() => void) | undefined;
    const announced = new Promise<void>((resolve) => {
      stop = container?.addListener?.('state', () => resolve());
    });
    change();
    if (stop && container?.getRootState() !== before) await announced;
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
   * Runs `action` as soon as the first screen of a tab is in front, where it interrupts nobody. If several actions wait
   * and one of them opens a screen, the next waits until the first screen of a tab is in front again.
   */
  runAtTabHome(action: () => void): void {
    const container = readyNavigator();
    const isAtTabHome = () => isTabHome(NavigationService.getRouteName() ?? '');
    if (!container?.addListener || isAtTabHome()) {
      action();
      return;
    }
    const stop = container.addListener('state', () => {
      if (!isAtTabHome()) return;
      stop();
      action();
    });
  },

  /** Opens a new instance of the screen on top of the current stack. Does nothing while the app is still starting. */
  push<Name extends RouteName>(name: Name, params: RouteParams[Name]): void {
    readyNavigator()?.dispatch(StackActions.push(name, params));
  },

  /** Whether a route is open, even if other screens cover it. */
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
