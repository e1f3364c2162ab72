/*
 * Draws the root stack inside the navigation container and connects the container to the services
 * that follow it. When the container mounts, `attach` passes it to NavigationService and to the
 * crash reporter. Once navigation is ready, `start` begins the tracking and uncovers the app, and
 * later changes of the state go through `noteScreenChange`. The first route is read from storage
 * once, and `rootRules` decides how actions change the stack.
 */
import {
  DefaultTheme,
  findFocusedRoute,
  NavigationContainer,
  type NavigationContainerRef,
  type NavigationState,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useRef, useState, type ComponentType, type RefObject } from 'react';

import { COLORS } from '@/app/constants/colors';
import { Loading } from '@/components/Loading';
import { crashReports } from '@/platform/crashReports';
import { pictureChanged } from '@/platform/latePress';
import { monitoring } from '@/platform/monitoring';
import { hideSplash } from '@/platform/splash';

import { linking } from '../linking';
import { NavigationService } from '../NavigationService';
import { getInitialRoute } from './getInitialRoute';
import { rootRules } from './openingRules';
import { screenLayout } from './screenLayout';
import { screens } from './screens';
import {
  AddToCollectionStack,
  EditReviewStack,
  GeneralPostStack,
  OnboardingStack,
  OptionalsStack,
  PostStack,
  SignUpStack,
  stackOptions,
} from './stacks';
import { TabNavigator } from './TabNavigator';

const { Navigator, Screen, Group } = createStackNavigator();

/** The background behind the screens, seen while one of them slides. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: COLORS.white } };

const modal = { animation: 'slide_from_bottom' } as const;

/**
 * With `{ username: 'jane' }` the gesture is off; without params, or with an empty username, it is
 * on. The `in` check is needed because the params are typed as a plain object.
 */
const authOptions = ({ route }: { route: { params?: object | undefined } }) =>
  ({
    // The screen underneath shows through.
    presentation: 'transparentModal',
    cardStyle: { flex: 1, backgroundColor: '#00000050' },
    // A sheet that was opened for a certain member cannot be swiped away.
    gestureEnabled: !(route.params && 'username' in route.params && route.params.username),
  }) as const;

type Container = NavigationContainerRef<ReactNavigation.RootParamList>;

interface Props {
  /** Gets the navigation container, so that the crash reporter can follow it. */
  appContainerRefForSentry: RefObject<unknown>;
}

/** The app's navigation. The splash screen covers it until it is ready. */
export function RootNavigator({ appContainerRefForSentry: sentryRef }: Props) {
  // The function itself is passed, so React calls it in the first render only. What is stored
  // later, at a login for instance, does not change this value.
  const [initialRouteName] = useState(getInitialRoute);
  const containerRef = useRef<Container>(null);
  // The key of the route that was in front after the last change, undefined before the first one.
  const frontKey = useRef<string>(undefined);

  useEffect(() => () => monitoring.stopTrackingViews(containerRef.current), []);

  // React calls this with null when the container goes, which takes the instance from the service
  // and the crash reporter. It may be called repeatedly with the same instance, so it only
  // assigns.
  const attach = (instance: Container | null) => {
    NavigationService.setTopLevelNavigator(instance);
    sentryRef.current = instance;
    // Not emptied when the container goes: the effect above needs it once more after that.
    if (instance) containerRef.current = instance;
  };
  // Waits for `onReady`, because the crash reporter and the monitoring both need a container, and
  // the splash screen should not uncover an empty one.
  const start = () => {
    crashReports.instrumentation.registerNavigationContainer(sentryRef);
    hideSplash({ fade: true });
    // A view is named after its route alone, so params such as a username do not get into the
    // name.
    monitoring.startTrackingViews(containerRef.current, (_route, name) => name);
  };

  const noteScreenChange = (state: NavigationState | undefined) => {
    const { key } = (state && findFocusedRoute(state)) ?? {};
    // New params change the state but keep the key, so they do not count as another screen. A
    // second Dish above the first has a key of its own and does.
    if (key !== frontKey.current) pictureChanged();
    frontKey.current = key;
  };

  // The tabs are a single route of this stack, 'Main'. So the other screens here open above the
  // tab bar, while those inside a tab leave it in place.
  return (
    <NavigationContainer
      documentTitle={{ enabled: false }}
      fallback={<Loading />}
      linking={linking}
      onReady={start}
      onStateChange={noteScreenChange}
      ref={attach}
      theme={theme}
    >
      <Navigator
        initialRouteName={initialRouteName}
        screenLayout={screenLayout}
        screenOptions={stackOptions}
        UNSTABLE_router={rootRules}
      >
        <Screen component={screens.SignUpIntro as ComponentType} name="SignUpIntro" />
        <Screen component={TabNavigator} name="Main" />
        <Screen component={screens.UpdateToReview as ComponentType} name="UpdateToReview" options={modal} />
        <Screen component={SignUpStack} name="SimpleSignUp" />
        <Screen component={OnboardingStack} name="OnboardingStack" />
        <Screen component={screens.AuthContainer as ComponentType} name="AuthContainer" options={authOptions} />
        <Group screenOptions={modal}>
          <Screen component={screens.ForgotPasswordModal as ComponentType} name="ForgotPasswordModal" />
        </Group>
        <Screen component={screens.WebViewContainer as ComponentType} name="WebViewContainer" />
        <Screen component={AddToCollectionStack} name="AddToCollectionStack" />
        <Screen component={OptionalsStack} name="OptionalsStack" />
        <Screen component={EditReviewStack} name="EditReviewStack" />
        <Screen component={PostStack} name="PostStack" />
        <Screen component={GeneralPostStack} name="GeneralPostStack" />
      </Navigator>
    </NavigationContainer>
  );
}
