import type { RoutesState } from './getActiveRouteName';
import { rootStacks, stackScreens, tabStacks, type StackName, type TabName } from './stackScreens';

/** The navigators to pass from the root stack down to a screen, outermost first. */
export type NavigatorPath = readonly ['Main', TabName] | readonly [keyof typeof rootStacks];

const tabNames = Object.keys(tabStacks) as TabName[];

export const isTab = (name: string): name is TabName => Object.hasOwn(tabStacks, name);

/** Whether a route is a navigator: its params then name the screen to open inside. */
export const isNavigator = (name: string): boolean => name === 'Main' || isTab(name) || Object.hasOwn(rootStacks, name);

const registers = (stack: StackName, screen: string): boolean =>
  stackScreens[stack].screens.some(({ name }) => name === screen);

export const homeScreenOf = (tab: TabName): string => stackScreens[tabStacks[tab]].initialRouteName;

export const isTabHome = (screen: string): boolean => tabNames.some((tab) => homeScreenOf(tab) === screen);

/** The tab that begins with this screen; the explore tab if none does. */
export const tabWithHome = (home: string | undefined): TabName =>
  tabNames.find((tab) => homeScreenOf(tab) === home) ?? 'ExploreTab';

/** The current tab, even if screens of the root stack cover it. */
export function shownTab(root: RoutesState): TabName | undefined {
  const main = root.routes.find(({ name }) => name === 'Main');
  const tabs = main?.state;
  // The tab navigator has no state before its first change. Until then it shows the feed.
  const name = main && (tabs?.routes[tabs.index ?? 0]?.name ?? 'FeedTab');
  return name !== undefined && isTab(name) ? name : undefined;
}

/**
 * Where a screen opens: in the preferred tab if that has it, else in the explore tab, else in the first tab or stack
 * that has it. Undefined for a name that no stack registers.
 */
export function findNavigators(screen: string, preferredTab: TabName = 'ExploreTab'): NavigatorPath | undefined {
  const tab = [preferredTab, 'ExploreTab' as const, ...tabNames].find((name) => registers(tabStacks[name], screen));
  if (tab) return ['Main', tab];
  const stack = (Object.keys(rootStacks) as (keyof typeof rootStacks)[]).find((name) =>
    registers(rootStacks[name], screen),
  );
  return stack && [stack];
}
