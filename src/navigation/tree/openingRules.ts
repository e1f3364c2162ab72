import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type Router,
  type RouterConfigOptions,
  StackRouter,
  type StackNavigationState,
  type TabNavigationState,
  TabRouter,
} from '@react-navigation/native';

import { NavigationService } from '../NavigationService';
import { findNavigators, isTab, shownTab } from '../navigators';
import { withCurrentNames, type NamedRoute } from '../renamedRoutes';
import type { ScreenEntry } from '../screenLists';
import { stackScreens, tabStacks, type TabName } from '../stackScreens';
import { isHeldByModalForm } from '../useAskBeforeLeaving';

/** The two actions that open a route by its name. */
interface OpeningAction extends NavigationAction {
  type: 'NAVIGATE' | 'PUSH';
  payload: NamedRoute & { key?: string; pop?: boolean };
}

type RouteId = RouterConfigOptions['routeGetIdList'][string];
type StackState = StackNavigationState<ParamListBase>;
type TabState = TabNavigationState<ParamListBase>;

/** The feed is the first tab, and going back from another tab leads to it. */
export const tabBehaviour = { backBehavior: 'initialRoute', initialRouteName: 'FeedTab' } as const;

/** Changes to the library's router for a type of navigator; passed to the navigator as `UNSTABLE_router`. */
type Rules<State extends NavigationState> = <Action extends NavigationAction>(
  original: Router<State, Action>,
) => Pick<Router<State, Action>, 'getStateForAction'>;

const isOpening = (action: NavigationAction): action is OpeningAction =>
  action.type === 'NAVIGATE' || action.type === 'PUSH';

/** Replaces old route names. Also sets `pop`, unless it is false: then returning to a screen closes those above it. */
const normalized = <Action extends OpeningAction>(action: Action): Action => ({
  ...action,
  payload: {
    ...action.payload,
    ...withCurrentNames(action.payload),
    ...(action.type === 'NAVIGATE' && { pop: action.payload.pop !== false }),
  },
});

function isInFront(key: string, state = NavigationService.getNavigationState()): boolean {
  const route = state?.routes[state.index];
  return route?.key === key || Boolean(route?.state && isInFront(key, route.state as NavigationState));
}

/**
 * Whether an action to go back comes from a screen that is covered or closed by now: it would close the screen in front
 * instead. (Swipes are safe: their actions have a target.)
 */
const isLateClose = ({ type, source, target }: NavigationAction): boolean =>
  ['GO_BACK', 'POP', 'POP_TO_TOP'].includes(type) &&
  Boolean(source && !target && NavigationService.getNavigationState() && !isInFront(source));

/** Returns to the route with this key, or opens a new one with it. */
function openByKey(state: StackState, key: string, { name, params }: NamedRoute): StackState {
  const open = state.routes.findIndex((route) => route.key === key && route.name === name);
  const below = open === -1 ? state.routes : state.routes.slice(0, open);
  const routes = [...below, { ...state.routes[open], key, name, params }];
  return { ...state, routes, index: routes.length - 1 };
}

/** For every stack: opening a screen returns to the open one with the same key or, without a key, the same `getId`. */
export const stackRules: Rules<StackState> = (original) => ({
  getStateForAction(state, action, options) {
    if (isLateClose(action)) return state;
    if (!isOpening(action)) return original.getStateForAction(state, action, options);
    if (isHeldByModalForm(action)) return state;
    const opening = normalized(action);
    const { name, key, pop } = opening.payload;
    if (key && state.routeNames.includes(name)) return openByKey(state, key, opening.payload);
    // A push from another stack arrives as NAVIGATE without `pop`.
    const isPush = opening.type === 'NAVIGATE' && !pop;
    return original.getStateForAction(state, isPush ? { ...opening, type: 'PUSH' } : opening, options);
  },
});

const stackRouter = StackRouter({});
const tabRouter = TabRouter(tabBehaviour);

/** The params that tell a navigator which screen to open inside. */
interface NestedScreen {
  screen?: string;
  params?: object;
  path?: string;
  pop?: boolean;
  state?: unknown;
}

/** The state of a tab's stack after a screen was opened in it, even if the tab was never shown. */
function stackWithScreen(tab: TabName, stack: unknown, { screen: name = '', ...opening }: NestedScreen) {
  const { initialRouteName, screens } = stackScreens[tabStacks[tab]];
  const entries: readonly ScreenEntry[] = screens;
  const options = {
    routeNames: entries.map((entry) => entry.name),
    routeParamList: {},
    routeGetIdList: Object.fromEntries(entries.map((entry) => [entry.name, entry.getId as RouteId])),
  };
  const known = stackRouter.getRehydratedState(
    (stack ?? { routes: [{ name: initialRouteName }] }) as StackState,
    options,
  );
  const action = { type: 'NAVIGATE', payload: { name, ...opening } } as const;
  return stackRules(stackRouter).getStateForAction(known, action, options);
}

/**
 * The state of the tabs after a screen was opened in one of them. The library itself would open the screen only with
 * the next render: until then, other screens would still open in the old tab, and a form that the new screen closes
 * would not ask about unsaved changes.
 */
function tabsWithScreen(tabs: TabState, { name, params = {} }: NamedRoute): TabState | undefined {
  const inside: NestedScreen = params;
  const tab = tabs.routes.find((route) => route.name === name);
  if (!tab || !isTab(name) || !inside.screen || inside.state) return undefined;
  const state = stackWithScreen(name, tab.state, inside);
  const { routes, ...front } = tabRouter.getStateForRouteFocus(tabs, tab.key);
  return state ? { ...front, routes: routes.map((route) => (route === tab ? { ...tab, state } : route)) } : undefined;
}

const currentTabs = () =>
  NavigationService.getNavigationState()?.routes.find(({ name }) => name === 'Main')?.state as TabState | undefined;

/** For the tab navigator. */
export const tabRules: Rules<TabState> = (original) => ({
  getStateForAction(state, action, options) {
    if (isLateClose(action)) return state;
    if (!isOpening(action)) return original.getStateForAction(state, action, options);
    const opening = normalized(action);
    return (
      tabsWithScreen(currentTabs() ?? state, opening.payload) ?? original.getStateForAction(state, opening, options)
    );
  },
});

/** For a route that the root stack does not have itself: the navigator that has it, with params that open it there. */
function nestedRoute(state: StackState, { name, params }: NamedRoute, isPush: boolean): NamedRoute | undefined {
  if (isTab(name)) return { name: 'Main', params: { screen: name, params } };
  const [route, tab] = findNavigators(name, shownTab(state)) ?? [];
  if (!route) return undefined;
  const screen = { screen: name, params, initial: false, pop: !isPush };
  return { name: route, params: tab ? { screen: tab, params: screen } : screen };
}

/** Replaces the welcome screen with the tabs as soon as another screen opens above it, even from a link. */
function withoutWelcome(state: StackState | PartialState<StackState> | null) {
  const [first, ...above] = state?.routes ?? [];
  if (!state || first?.name !== 'SignUpIntro' || above.length === 0) return state;
  const routes = above.some(({ name }) => name === 'Main') ? above : [{ key: 'Main', name: 'Main' }, ...above];
  return { ...state, routes, index: routes.length - 1 } as StackState;
}

const tabOptions = { routeNames: Object.keys(tabStacks), routeParamList: {}, routeGetIdList: {} };

/** The state of the root stack after a screen was opened in one of its tabs. */
function rootWithScreen(state: StackState, tabs: TabState, { screen: name = '', params }: NestedScreen): StackState {
  const action = { type: 'NAVIGATE', payload: { name, params } } as const;
  const opened = tabRules(tabRouter).getStateForAction(tabs, action, tabOptions) ?? tabs;
  return {
    ...state,
    routes: state.routes.map((route) => (route.name === 'Main' ? { ...route, state: opened } : route)),
  };
}

/** For the root stack. It gets every action that opens a route which the current stack does not have. */
export const rootRules: Rules<StackState> = (original) => ({
  getStateForAction(state, action, options) {
    const open = stackRules(original).getStateForAction;
    if (!isOpening(action)) return open(state, action, options);
    if (isHeldByModalForm(action)) return state;
    const { name, params } = normalized(action).payload;
    // No route is called "Home": the name stands for the tabs, with everything else closed.
    if (name === 'Home') {
      const reset = CommonActions.reset({ index: 0, routes: [{ name: 'Main' }] });
      return original.getStateForAction(state, { ...action, ...reset }, options);
    }
    const nested = state.routeNames.includes(name)
      ? undefined
      : nestedRoute(state, { name, params }, action.type === 'PUSH');
    const opening = nested ? { ...action, type: 'NAVIGATE', payload: nested } : action;
    const inside: NestedScreen = opening.payload.params ?? {};
    const tabs = opening.payload.name === 'Main' && inside.screen ? currentTabs() : undefined;
    if (!tabs) return withoutWelcome(open(state, opening, options));
    // First closes what covers the tabs, then opens the screen in one of them.
    const main = open(state, { ...opening, payload: { name: 'Main' } }, options);
    return main && rootWithScreen(main as StackState, tabs, inside);
  },
});
