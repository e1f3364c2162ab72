import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { createElement as draw } from 'react';
import { Text } from 'react-native';

/** Five empty tabs: the least that an app of this framework needs to start. */

const { Navigator, Screen } = createBottomTabNavigator();
const tabs = ['Home', 'Map', 'Explore', 'Marketplace', 'Impact'];
const Nothing = () => draw(Text, null, 'Nothing');

registerRootComponent(() =>
  draw(
    NavigationContainer,
    null,
    draw(Navigator, null, ...tabs.map((name) => draw(Screen, { key: name, name, component: Nothing }))),
  ),
);
