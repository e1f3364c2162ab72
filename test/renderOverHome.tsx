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
  /** Where the screens lead; nothing is shown there. */
  others?: readonly string[];
  store: ReturnType<typeof makeStore>;
}

/** Shows a screen as it lies over the page "Home", and gives the navigation. A log-out leads to "Main". */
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
