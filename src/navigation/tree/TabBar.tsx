/*
 * Draws the row of tab buttons with a bar above it that slides to the selected tab. The selected
 * index comes from the navigator's state: it moves the indicator and marks the button, and a press
 * goes back to the navigator as an event before it changes the tab. For some screens nothing is
 * drawn at all.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { tabState } from '@/components/toggleState';

import { getActiveRouteName } from '../getActiveRouteName';
import { tabStacks, type TabName } from '../stackScreens';
import { TabIcon } from './TabIcon';
import { tabInfoOf } from './tabInfo';

/**
 * Has to equal the number of tabs in the navigator, or the buttons would not fill the width
 * exactly.
 */
const TAB_COUNT = Object.keys(tabStacks).length;

/** Screens that need the whole height: picking media, the steps of a review, and some choices. */
const withoutTabBar: readonly string[] = [
  'AddPhotos',
  'Step1SelectSource',
  'Step2SelectItem',
  'ReviewHub',
  'RestaurantOptionals',
  'BrandOptionals',
  'GiveToPartners',
  'ChooseIdentity',
];

/**
 * Compares the exact route name. Null becomes an empty string, which is not in the list, so the
 * bar is shown.
 */
export const hasTabBar = (route: string | null): boolean => !withoutTabBar.includes(route ?? '');

type Props = Pick<BottomTabBarProps, 'state' | 'descriptors' | 'navigation'>;

export function TabBar({ state, descriptors, navigation }: Props) {
  const { width, height } = useWindowDimensions();
  const tabWidth = width / TAB_COUNT;
  // Kept in state so that one animated value lasts through all renders. A new one would put the
  // indicator back to 0 each time.
  const [offset] = useState(() => new Animated.Value(0));

  // Also runs when the width changes, as on rotation. With five tabs on a width of 375, each is 75
  // wide and index 2 moves the indicator to 150.
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    Animated.spring(offset, { toValue: state.index * tabWidth, useNativeDriver }).start();
  }, [offset, state.index, tabWidth]);

  // Stands after the hooks, which must run in each render. The indicator's position therefore
  // stays up to date while the bar is hidden.
  if (!hasTabBar(getActiveRouteName(state))) return null;

  return (
    <View style={styles.bar}>
      <View style={{ width: tabWidth }}>
        <Animated.View style={[styles.indicator, { transform: [{ translateX: offset }] }]} testID="tab-indicator" />
      </View>
      <View role="tablist" style={styles.row}>
        {state.routes.map((route, index) => {
          const isFocused = index === state.index;
          const options = descriptors[route.key]?.options;
          // The event goes out even if the tab is open already, since listeners count presses and
          // a stack returns to its first screen on it. The tab changes only if it was not in front
          // and no listener has prevented that.
          const press = () => {
            const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
            if (!isFocused && !event.defaultPrevented) navigation.navigate(route.name);
          };
          return (
            <Pressable
              {...tabState(isFocused)}
              accessibilityLabel={options?.tabBarAccessibilityLabel}
              key={route.key}
              onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
              onPress={press}
              style={[styles.button, { width: tabWidth, paddingVertical: height * 0.007 }]}
              testID={options?.tabBarButtonTestID}
            >
              <TabIcon focused={isFocused} tabInfo={tabInfoOf(route.name as TabName)} />
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Hides the part of the indicator that overshoots the edge of the screen.
  bar: { overflow: 'hidden', backgroundColor: COLORS.white, borderTopWidth: 0.5, borderTopColor: COLORS.darkGrey },
  indicator: { height: 5, backgroundColor: COLORS.tangerine.p100 },
  row: { flexDirection: 'row' },
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
