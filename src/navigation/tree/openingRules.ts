import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type Router,
  type StackNavigationState,
  type TabNavigationState,
} from '@react-navigation/native';

import { NavigationService } from '../NavigationService';
import { isTab, placeOf, shownTab } from '../places';
import { withCurrentNames, type Opening } from '../renamedRoutes';

/** The two actions that open a route by its name. */
interface OpeningAction extends NavigationAction {
  type: 'NAVIGATE' | 'PUSH';
  payload: Opening & { key?: string; pop?: boolean };
}

type StackState = StackNavigationState<ParamListBase>;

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

/** For the tabs. */
export const tabRules: Rules<TabNavigationState<ParamListBase>> = (original) => ({
  getStateForAction: (state, action, options) =>
    comesTooLate(action)
      ? state
      : original.getStateForAction(state, isOpening(action) ? settled(action) : action, options),
});

/** For every stack: a key, or else the id rule of the screen, tells which open screen is meant. */
export const stackRules: Rules<StackState> = (original) => ({
  getStateForAction(state, action, options) {
    if (comesTooLate(action)) return state;
    if (!isOpening(action)) return original.getStateForAction(state, action, options);
    const opening = settled(action);
    const { name, key, pop } = opening.payload;
    if (key && state.routeNames.includes(name)) return openByKey(state, key, opening.payload);
    // A push that came from another stack.
    const isPush = opening.type === 'NAVIGATE' && !pop;
    return original.getStateForAction(state, isPush ? { ...opening, type: 'PUSH' } : opening, options);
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

/** For the root stack, where every name arrives that the stack in front does not register. */
export const rootRules: Rules<StackState> = (original) => ({
  getStateForAction(state, action, options) {
    const open = stackRules(original).getStateForAction;
    if (!isOpening(action)) return open(state, action, options);
    const { name, params } = settled(action).payload;
    if (name === 'Home') {
      const reset = CommonActions.reset({ index: 0, routes: [{ name: 'Main' }] });
      return original.getStateForAction(state, { ...action, ...reset }, options);
    }
    const way = state.routeNames.includes(name) ? undefined : wayDown(state, { name, params }, action.type === 'PUSH');
    return withoutWelcome(open(state, way ? { ...action, type: 'NAVIGATE', payload: way } : action, options));
  },
});
