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
import { isTab, placeOf, shownTab } from '../places';
import { withCurrentNames, type Opening } from '../renamedRoutes';
import type { ScreenEntry } from '../screenLists';
import { stackScreens, tabStacks, type TabName } from '../stackScreens';
import { isHeldBack } from '../useAskBeforeLeaving';

/** The two actions that open a route by its name. */
interface OpeningAction extends NavigationAction {
  type: 'NAVIGATE' | 'PUSH';
  payload: Opening & { key?: string; pop?: boolean };
}

type RouteId = RouterConfigOptions['routeGetIdList'][string];
type StackState = StackNavigationState<ParamListBase>;
type TabState = TabNavigationState<ParamListBase>;

/** Where the tabs begin, and where they lead back to. */
export const tabBehaviour = { backBehavior: 'initialRoute', initialRouteName: 'FeedTab' } as const;

/** What a navigator's own router does differently, as the library's `UNSTABLE_router` takes it. */
type Rules<State extends NavigationState> = <Action extends NavigationAction>(
  original: Router<State, Action>,
) => Pick<Router<State, Action>, 'getStateForAction'>;

const isOpening = (action: NavigationAction): action is OpeningAction =>
  action.type === 'NAVIGATE' || action.type === 'PUSH';

/** The same action under today's names; `navigate` closes what lies over a screen that it returns to. */
const settled = <Action extends OpeningAction>(action: Action): Action => ({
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
 * A screen leaves only while it is in front: what it asks for when something covers it, or when it is closed
 * already, would close another one. (A swipe names its own target.)
 */
const comesTooLate = ({ type, source, target }: NavigationAction): boolean =>
  ['GO_BACK', 'POP', 'POP_TO_TOP'].includes(type) &&
  Boolean(source && !target && NavigationService.getNavigationState() && !isInFront(source));

/** Returns to the route with this key, or opens one that bears it. */
function openByKey(state: StackState, key: string, { name, params }: Opening): StackState {
  const open = state.routes.findIndex((route) => route.key === key && route.name === name);
  const below = open === -1 ? state.routes : state.routes.slice(0, open);
  const routes = [...below, { ...state.routes[open], key, name, params }];
  return { ...state, routes, index: routes.length - 1 };
}

/** For every stack: a key, or else the id rule of the screen, tells which open screen is meant. */
export const stackRules: Rules<StackState> = (original) => ({
  getStateForAction(state, action, options) {
    if (comesTooLate(action)) return state;
    if (!isOpening(action)) return original.getStateForAction(state, action, options);
    if (isHeldBack(action)) return state;
    const opening = settled(action);
    const { name, key, pop } = opening.payload;
    if (key && state.routeNames.includes(name)) return openByKey(state, key, opening.payload);
    // A push that came from another stack.
    const isPush = opening.type === 'NAVIGATE' && !pop;
    return original.getStateForAction(state, isPush ? { ...opening, type: 'PUSH' } : opening, options);
  },
});

const stackRouter = StackRouter({});
const tabRouter = TabRouter(tabBehaviour);

/** What a navigator is told about the screen to open inside. */
interface Inside {
  screen?: string;
  params?: object;
  path?: string;
  pop?: boolean;
  state?: unknown;
}

/** The stack of a tab with one screen more, whether anybody has seen that tab yet or not. */
function openInStack(tab: TabName, stack: unknown, { screen: name = '', ...opening }: Inside) {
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
 * The tabs with a screen opened in one of them, at once. The library would open it with the next picture: what is
 * opened before that would land in the tab that is left, and forms that close with it would not be asked.
 */
function openInTab(tabs: TabState, { name, params = {} }: Opening): TabState | undefined {
  const inside: Inside = params;
  const tab = tabs.routes.find((route) => route.name === name);
  if (!tab || !isTab(name) || !inside.screen || inside.state) return undefined;
  const state = openInStack(name, tab.state, inside);
  const { routes, ...front } = tabRouter.getStateForRouteFocus(tabs, tab.key);
  return state ? { ...front, routes: routes.map((route) => (route === tab ? { ...tab, state } : route)) } : undefined;
}

const openTabs = () =>
  NavigationService.getNavigationState()?.routes.find(({ name }) => name === 'Main')?.state as TabState | undefined;

/** For the tabs. */
export const tabRules: Rules<TabState> = (original) => ({
  getStateForAction(state, action, options) {
    if (comesTooLate(action)) return state;
    if (!isOpening(action)) return original.getStateForAction(state, action, options);
    const opening = settled(action);
    return openInTab(openTabs() ?? state, opening.payload) ?? original.getStateForAction(state, opening, options);
  },
});

/** The way down to a route that the root stack does not register itself. */
function wayDown(state: StackState, { name, params }: Opening, isPush: boolean): Opening | undefined {
  if (isTab(name)) return { name: 'Main', params: { screen: name, params } };
  const [route, tab] = placeOf(name, shownTab(state)) ?? [];
  if (!route) return undefined;
  const screen = { screen: name, params, initial: false, pop: !isPush };
  return { name: route, params: tab ? { screen: tab, params: screen } : screen };
}

/** Whoever has left the welcome, by a link too, does not come back to it: the app itself lies below. */
function withoutWelcome(state: StackState | PartialState<StackState> | null) {
  const [first, ...above] = state?.routes ?? [];
  if (!state || first?.name !== 'SignUpIntro' || above.length === 0) return state;
  const routes = above.some(({ name }) => name === 'Main') ? above : [{ key: 'Main', name: 'Main' }, ...above];
  return { ...state, routes, index: routes.length - 1 } as StackState;
}

const tabOptions = { routeNames: Object.keys(tabStacks), routeParamList: {}, routeGetIdList: {} };

/** The root stack with a screen opened in the tabs, which lie in front. */
function openInTabs(state: StackState, tabs: TabState, { screen: name = '', params }: Inside): StackState {
  const action = { type: 'NAVIGATE', payload: { name, params } } as const;
  const opened = tabRules(tabRouter).getStateForAction(tabs, action, tabOptions) ?? tabs;
  return {
    ...state,
    routes: state.routes.map((route) => (route.name === 'Main' ? { ...route, state: opened } : route)),
  };
}

/** For the root stack, where every name arrives that the stack in front does not register. */
export const rootRules: Rules<StackState> = (original) => ({
  getStateForAction(state, action, options) {
    const open = stackRules(original).getStateForAction;
    if (!isOpening(action)) return open(state, action, options);
    if (isHeldBack(action)) return state;
    const { name, params } = settled(action).payload;
    if (name === 'Home') {
      const reset = CommonActions.reset({ index: 0, routes: [{ name: 'Main' }] });
      return original.getStateForAction(state, { ...action, ...reset }, options);
    }
    const way = state.routeNames.includes(name) ? undefined : wayDown(state, { name, params }, action.type === 'PUSH');
    const opening = way ? { ...action, type: 'NAVIGATE', payload: way } : action;
    const inside: Inside = opening.payload.params ?? {};
    const tabs = opening.payload.name === 'Main' && inside.screen ? openTabs() : undefined;
    if (!tabs) return withoutWelcome(open(state, opening, options));
    const main = open(state, { ...opening, payload: { name: 'Main' } }, options);
    return main && openInTabs(main as StackState, tabs, inside);
  },
});
