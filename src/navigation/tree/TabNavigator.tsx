/*
 * Sets up the five tabs and the work that goes with them. A press first reaches the listeners from
 * `onPress`, for requests and tracking, and the tab bar then changes the tab. Once the feed is
 * shown, `lazy` turns false, which starts both the loading of more fonts and the early mounting of
 * two tabs.
 */
import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';

import { resendSlowReads } from '@/api/silence';
import { requestPermission } from '@/services/permissions/requestPermission';
import { trackMoE } from '@/tracking/analytics';
import { MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

import type { TabName } from '../stackScreens';
import { tabBehaviour, tabRules } from './openingRules';
import { screenLayout } from './screenLayout';
import { ChallengeStack, ExploreStack, FeedStack, MapStack, MarketplaceStack } from './stacks';
import { TabBar } from './TabBar';
import { tabInfoOf } from './tabInfo';
import { tabPressEvent } from './tabPressEvent';
import { fetchFontsAhead } from './fetchFontsAhead';
import { useFeedIsShown } from './useFeedIsShown';

const { Navigator, Screen } = createBottomTabNavigator();

/**
 * Builds the listeners for one tab. They run on each press, also if the tab is open already. Only
 * the map and marketplace tabs pass a marketing event; the others skip that step.
 */
const onPress = (tab: TabName, marketingEvent?: string) => ({
  tabPress: () => {
    resendSlowReads();
    tabPressEvent(tabInfoOf(tab));
    if (marketingEvent) trackMoE(marketingEvent);
  },
});

const { tap_map: tapMap, tap_marketplace: tapMarketplace } = MARKETING_EVENT_NAMES.moEngage;

/**
 * The navigator calls this as a plain function. Returning an element makes TabBar a component of
 * its own, which its hooks need.
 */
const drawTabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

/** The app's home: five tabs, each a stack of its own. */
export function TabNavigator() {
  // Once the feed is shown, the map and explore tabs load in advance, before anybody opens them.
  const lazy = !useFeedIsShown();
  // Does nothing while `lazy` is true, and runs again only when that changes, so the fonts do not
  // compete with the feed for the network.
  useEffect(() => {
    if (!lazy) fetchFontsAhead();
  }, [lazy]);
  // Asks once per mount and does not hold up the tabs, which are drawn whatever the answer is.
  useEffect(() => {
    requestPermission('notification').catch(() => {
      // Without the permission no push messages come. The settings offer it again.
    });
  }, []);

  // Only the map and explore tabs get `lazy` as an option. The others keep the default of React
  // Navigation and mount when they are first opened.
  return (
    <Navigator
      {...tabBehaviour}
      screenLayout={screenLayout}
      screenOptions={{ headerShown: false }}
      tabBar={drawTabBar}
      UNSTABLE_router={tabRules}
    >
      <Screen component={FeedStack} listeners={onPress('FeedTab')} name="FeedTab" />
      <Screen
        component={MapStack}
        listeners={onPress('MapTab', tapMap)}
        name="MapTab"
        options={{ lazy, tabBarAccessibilityLabel: 'map tab' }}
      />
      <Screen
        component={ExploreStack}
        listeners={onPress('ExploreTab')}
        name="ExploreTab"
        options={{ lazy, tabBarAccessibilityLabel: 'explore tab' }}
      />
      <Screen
        component={MarketplaceStack}
        listeners={onPress('MarketplaceTab', tapMarketplace)}
        name="MarketplaceTab"
        options={{ tabBarAccessibilityLabel: 'marketplace tab' }}
      />
      <Screen
        component={ChallengeStack}
        listeners={onPress('ImpactTab')}
        name="ImpactTab"
        options={{ tabBarAccessibilityLabel: 'impact tab' }}
      />
    </Navigator>
  );
}
