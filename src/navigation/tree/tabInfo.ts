import type { TabName } from '../stackScreens';

const infos = {
  FeedTab: 'feed',
  MapTab: 'map',
  ExploreTab: 'explore',
  MarketplaceTab: 'marketplace',
  ImpactTab: 'impact',
} as const satisfies Record<TabName, string>;

/** The short name of a tab, which decides its icon and label, and is sent to analytics. */
export type TabInfo = (typeof infos)[TabName];

export const tabInfoOf = (tab: TabName): TabInfo => infos[tab];
