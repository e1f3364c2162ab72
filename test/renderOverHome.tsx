import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import { NavigationService } from '@/navigation/NavigationService';
import type { makeStore } from '@/state/store';

import { renderWithStore } from './renderApp';

const { Navigator, Screen } = createStackNavigator();
const Nothing = () => null;

interface Options {
  /** The screen in front, one of `screens`. */
  name: string;
  params?: object;
  screens: Record<string, ComponentType<never>>;
  /** Routes that the screens lead to. They show nothing. */
  others?: readonly string[];
  store: ReturnType<typeof makeStore>;
}

/** Opens a screen over "Home", and returns the navigation. "Main" is where a log-out leads. */
export function renderOverHome({ name, params, screens, others = [], store }: Options) {
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  renderWithStore(
    <NavigationContainer initialState={{ routes: [{ name: 'Home' }, { name, params }] }} ref={navigation}>
      <Navigator screenOptions={{ animation: 'none', headerShown: false }}>
        {['Home', 'Main', ...others].map((other) => (
          <Screen component={Nothing} key={other} name={other} />
        ))}
        {Object.entries(screens).map(([key, component]) => (
          <Screen component={component as ComponentType} key={key} name={key} />
        ))}
      </Navigator>
    </NavigationContainer>,
    store,
  );
  NavigationService.setTopLevelNavigator(navigation);
  return navigation;
}
