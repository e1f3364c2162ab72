/*
 * Builds the app's stacks from data: `stackScreens` says which routes a stack has and which comes
 * first, `screens` supplies their components, and `screenLayout` and `stackRules` apply to all of
 * them. The exported components differ in the name they pass, their options and their initial
 * params.
 */
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import { device } from '@/platform/device';

import { stackScreens, type StackName } from '../stackScreens';
import { stackRules } from './openingRules';
import { screenLayout } from './screenLayout';
import { screens } from './screens';

const { Navigator, Screen } = createStackNavigator();

/** Screens draw their own headers, and fill the card instead of making the browser's page scroll. */
export const stackOptions = { headerShown: false, cardStyle: { flex: 1 } } as const;

/**
 * A function instead of a constant, so that `device.os` is read when a stack renders and not when
 * the module is loaded.
 */
const animatedOnIOS = (): StackNavigationOptions => ({
  animation: device.os === 'ios' ? 'default' : 'none',
});

/** On Android, the screen below stays attached, so that going back shows it at once. */
const tabOptions = (): StackNavigationOptions => ({
  ...animatedOnIOS(),
  detachPreviousScreen: device.os === 'ios',
});

interface Props {
  name: StackName;
  options?: StackNavigationOptions;
  /** For the stack's first screen. */
  initialParams?: object;
}

function AppStack({ name: stack, options, initialParams }: Props) {
  // The options of a stack are spread after the shared ones and win over them. What an entry holds
  // besides its name, such as `getId`, is spread last onto its `Screen`, so it would also replace
  // a prop set above it.
  const { initialRouteName, screens: entries } = stackScreens[stack];
  return (
    <Navigator
      initialRouteName={initialRouteName}
      screenLayout={screenLayout}
      screenOptions={{ ...stackOptions, ...options }}
      UNSTABLE_router={stackRules}
    >
      {entries.map(({ name, ...rules }) => (
        <Screen
          key={name}
          name={name}
          component={screens[name] as ComponentType}
          initialParams={name === initialRouteName ? initialParams : undefined}
          {...rules}
        />
      ))}
    </Navigator>
  );
}

export const SignUpStack = () => <AppStack name="SignUpStack" />;
/**
 * Turns off the swipe that goes back; going back by a button or by code is not affected by this
 * option.
 */
export const OnboardingStack = () => <AppStack name="OnboardingStack" options={{ gestureEnabled: false }} />;
export const FeedStack = () => <AppStack name="FeedStack" options={tabOptions()} />;
export const ExploreStack = () => <AppStack name="ExploreStack" options={tabOptions()} />;
export const MapStack = () => <AppStack name="MapStack" options={tabOptions()} />;
/**
 * Unlike the three stacks above, this one and the next leave `detachPreviousScreen` to the
 * library's default.
 */
export const MarketplaceStack = () => <AppStack name="MarketplaceStack" options={animatedOnIOS()} />;
export const ChallengeStack = () => <AppStack name="ChallengeStack" options={animatedOnIOS()} />;
export const AddToCollectionStack = () => <AppStack name="AddToCollectionStack" />;
export const OptionalsStack = () => <AppStack name="OptionalsStack" />;
export const EditReviewStack = () => <AppStack name="EditReviewStack" />;
export const GeneralPostStack = () => <AppStack name="GeneralPostStack" />;

/** Passes its own params on to its first screen. */
export const PostStack = ({ route }: { route: { params?: object | undefined } }) => (
  <AppStack name="PostStack" initialParams={route.params} />
);
