/*
 * Renders a screen as the first one of a stack within a bottom tab, so that its stack has nothing
 * to go back to. `renderWithStore` puts the store and the safe area around the navigators.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { View } from 'react-native';

import type { makeStore } from '@/state/store';

import { renderWithStore } from './renderApp';

const Tab = createBottomTabNavigator();
const Stack = createStackNavigator();

const Nothing = () => <View />;

interface Options {
  params?: object;
  store?: ReturnType<typeof makeStore>;
}

/** Shows a screen at the bottom of a tab's stack; the way back leads to another tab. */
export function renderOnTab(component: ComponentType<never>, { params, store }: Options = {}) {
  const Home = () => (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen component={component as ComponentType} initialParams={params} name="Home" />
    </Stack.Navigator>
  );
  // "Other" must stay the first tab: by default, going back from a tab leads to the first one.
  const tabs = (
    <NavigationContainer>
      <Tab.Navigator initialRouteName="Tab" screenOptions={{ headerShown: false }}>
        <Tab.Screen component={Nothing} name="Other" />
        <Tab.Screen component={Home} name="Tab" />
      </Tab.Navigator>
    </NavigationContainer>
  );
  // Without a `store`, the default parameter of `renderWithStore` makes a new one.
  return renderWithStore(tabs, store);
}
