/*
 * Holds the table of stacks and their screens, and says which route shows which stack. Navigators
 * are built on these names, and the route types are derived from the same literals. To find where
 * a screen opens, `findNavigators` goes from a tab or root route to its stack here, then through
 * that stack's screens. The order of tabs and root stacks matters, since the first match wins.
 */
import {
  addMediaScreens,
  article,
  commonRDBPScreens,
  dmScreens,
  exploreScreens,
  listingFormScreens,
  postStackScreens,
  profileScreens,
  review,
  savingScreens,
  type ScreenEntry,
  sustainabilityInformation,
} from './screenLists';

/**
 * Used only with `satisfies`, which checks the table but keeps its literal names. Declared as the
 * table's type, it would widen them, and the route types could no longer tell which stack has
 * which screen.
 */
interface StackScreens {
  /**
   * Has to be listed in `screens`, and first, since `navigateFromURL` recognises a tab by the
   * first route name of its stack. The compiler checks neither. Tabs also need different homes, or
   * `tabWithHome` would find the earlier one. An address such as "/open/Settings" puts this screen
   * below: `Explore`, then `Settings`.
   */
  readonly initialRouteName: string;
  /**
   * A name may appear once per stack, as React Navigation refuses duplicates. That is why stacks
   * with `postStackScreens` don't add `listingFormScreens`, which it already contains.
   */
  readonly screens: readonly ScreenEntry[];
}

/** What each stack registers: its own screens first, then the shared lists. */
export const stackScreens = {
  SignUpStack: {
    initialRouteName: 'SignUpSingleAuth',
    screens: [{ name: 'SignUpSingleAuth' }, { name: 'LogIn' }, { name: 'SignUpFormNew' }],
  },
  OnboardingStack: {
    initialRouteName: 'Onboarding',
    screens: [{ name: 'Onboarding' }, { name: 'OnboardingTags' }],
  },
  FeedStack: {
    initialRouteName: 'Feed',
    screens: [
      { name: 'Feed' },
      { name: 'Activity' },
      { name: 'ReviewReward' },
      { name: 'CreatePost', getId: ({ params }) => params?.type },
      ...postStackScreens,
      ...addMediaScreens,
      ...profileScreens,
      ...dmScreens,
      ...commonRDBPScreens,
    ],
  },
  ExploreStack: {
    initialRouteName: 'Explore',
    screens: [
      { name: 'Explore' },
      { name: 'Cuisines' },
      ...addMediaScreens,
      ...listingFormScreens,
      ...dmScreens,
      ...commonRDBPScreens,
      ...profileScreens,
    ],
  },
  MapStack: {
    initialRouteName: 'Map',
    screens: [
      { name: 'Map' },
      ...exploreScreens,
      ...addMediaScreens,
      ...listingFormScreens,
      ...dmScreens,
      ...commonRDBPScreens,
      ...profileScreens,
    ],
  },
  MarketplaceStack: {
    initialRouteName: 'Marketplace',
    screens: [
      { name: 'Marketplace' },
      { name: 'CreateListingComingSoon' },
      { name: 'CreatePost' },
      ...addMediaScreens,
      ...postStackScreens,
      ...commonRDBPScreens,
      ...dmScreens,
      ...profileScreens,
    ],
  },
  ChallengeStack: {
    initialRouteName: 'Challenge',
    screens: [{ name: 'Challenge' }, { name: 'RedemptionHistory' }, { name: 'GiveToPartners' }, article, review],
  },
  PostStack: {
    initialRouteName: 'CreatePost',
    screens: [{ name: 'CreatePost' }, ...postStackScreens, ...addMediaScreens, ...dmScreens],
  },
  AddToCollectionStack: {
    initialRouteName: 'AddToCollection',
    screens: savingScreens,
  },
  OptionalsStack: {
    initialRouteName: 'Optionals',
    screens: [{ name: 'Optionals' }, { name: 'Cuisines' }],
  },
  EditReviewStack: {
    initialRouteName: 'EditReviewModal',
    screens: [{ name: 'EditReviewModal' }, sustainabilityInformation, ...addMediaScreens],
  },
  GeneralPostStack: {
    initialRouteName: 'GeneralPostFormModal',
    screens: [{ name: 'GeneralPostFormModal' }, ...addMediaScreens],
  },
} as const satisfies Record<string, StackScreens>;

/**
 * Not the same as route names: `SignUpStack` is shown by the route `SimpleSignUp` and `FeedStack`
 * by `FeedTab`, so `isNavigator('FeedStack')` is false.
 */
export type StackName = keyof typeof stackScreens;

/** The tabs in the order of the bar, with the stack that each one shows. */
export const tabStacks = {
  FeedTab: 'FeedStack',
  MapTab: 'MapStack',
  ExploreTab: 'ExploreStack',
  MarketplaceTab: 'MarketplaceStack',
  ImpactTab: 'ChallengeStack',
} as const satisfies Record<string, StackName>;

/**
 * The key order above also settles where a screen opens if neither the preferred nor the explore
 * tab has it: `CreatePost` goes to `FeedTab`, ahead of `MarketplaceTab`.
 */
export type TabName = keyof typeof tabStacks;

/** The routes of the root stack that are stacks themselves. */
export const rootStacks = {
  SimpleSignUp: 'SignUpStack',
  OnboardingStack: 'OnboardingStack',
  AddToCollectionStack: 'AddToCollectionStack',
  OptionalsStack: 'OptionalsStack',
  EditReviewStack: 'EditReviewStack',
  PostStack: 'PostStack',
  GeneralPostStack: 'GeneralPostStack',
} as const satisfies Record<string, StackName>;

/** The screens of the root stack itself. */
export type RootScreen =
  'SignUpIntro' | 'UpdateToReview' | 'AuthContainer' | 'ForgotPasswordModal' | 'WebViewContainer';
