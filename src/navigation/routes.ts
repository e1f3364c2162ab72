import type { NavigatorScreenParams, RouteProp } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

import type { ScreenName, ScreenParams } from './screenParams';
import type { RootScreen, rootStacks, StackName, stackScreens, TabName, tabStacks } from './stackScreens';

type ScreenIn<Stack extends StackName> = (typeof stackScreens)[Stack]['screens'][number]['name'];

/** Params may always be missing: a screen reads them as `route.params ?? {}`. */
type ParamsOf<Name extends ScreenName> = { [Screen in Name]: ScreenParams[Screen] | undefined };

/** What a stack registers, with the params of each screen. */
type StackParams<Stack extends StackName> = ParamsOf<ScreenIn<Stack>>;

type Nested<Params extends object> = NavigatorScreenParams<Params> | undefined;

type TabParams = {
  [Tab in TabName]: Nested<StackParams<(typeof tabStacks)[Tab]>>;
};

type NavigatorParams = TabParams & { Main: Nested<TabParams> } & {
  [Route in keyof typeof rootStacks]: Nested<StackParams<(typeof rootStacks)[Route]>>;
};

/** Every route with its params; any of them can be opened from anywhere. A screen that no stack has is missing. */
export type RouteParams = ParamsOf<ScreenIn<StackName> | RootScreen> & NavigatorParams;
export type RouteName = keyof RouteParams;

/** The `navigation` of any screen: `useNavigation<AppNavigation>()`. */
export type AppNavigation<Name extends ScreenName = ScreenName> = StackNavigationProp<RouteParams, Name>;

/** The props of a screen: `function Dish({ navigation, route }: ScreenProps<'Dish'>)`. */
export interface ScreenProps<Name extends ScreenName = ScreenName> {
  navigation: AppNavigation<Name>;
  route: RouteProp<RouteParams, Name>;
}

/** Some of these are not routes, but next steps of the media picker or names for analytics. */
export const ROUTE_NAMES = {
  STEP_0_TYPE_OR_ONBOARDING: 'Step0TypeOrOnboarding',
  STEP_1_PHOTOS: 'Step1Photos',
  REVIEW_HUB: 'ReviewHub',
  STEP_1_SELECT_SOURCE: 'Step1SelectSource',
  STEP_2_SELECT_ITEM: 'Step2SelectItem',
  RESTAURANT_OPTIONALS: 'RestaurantOptionals',
  BRAND_OPTIONALS: 'BrandOptionals',
  SEARCH_CONTAINER: 'SearchContainer',
  DELETE_ACCOUNT: 'DeleteAccount',
  DELETE_ACCOUNT_DETAILS: 'DeleteAccountDetails',
  DELETE_ACCOUNT_CONFIRMATION: 'DeleteAccountConfirmation',
  DINING: 'Dining',
  DINING_SEARCH_PAGE: 'DiningSearchPage',
  EDIT_REVIEW_MODAL: 'EditReviewModal',
  EDIT_PROFILE: 'EditProfile',
  MARKETPLACE: 'Marketplace',
  REPORT: 'Report',
  REPORT_DETAILS: 'ReportDetails',
  REPORT_DONE: 'ReportDone',
  GENERAL_POST: 'GeneralPost',
  LISTING: 'Listing',
  LISTING_FORM: 'SalesPostFormModal',
  LISTING_COMING_SOON: 'CreateListingComingSoon',
  EDIT_STORE: 'EditStoreForm',
  CHAT: 'Chat',
  ONBOARDING_INTERESTS: 'ONBOARDING INTERESTS',
  ONBOARDING_HASHTAGS: 'ONBOARDING HASHTAGS',
} as const;
