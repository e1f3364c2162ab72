/*
 * Connects the names of routes with the components that draw them; the stacks look their screens
 * up here. The wrappers are made once, when the module is evaluated, so that a route keeps the
 * same component: one made during a render would be a new type for React, which would unmount the
 * screen and lose its state. Each `import()` stands inside a function, so building the table does
 * not request the code yet. The loaders pick a named export, since `lazyScreen` needs the
 * component itself and not its module.
 */
import type { ComponentType } from 'react';

import { lazyScreen } from '@/components/lazyScreen';
import { SignUpIntro } from '@/features/auth/welcome/SignUpIntro';
import { FeedWrapper } from '@/features/feed/FeedWrapper';

import type { ScreenProps } from '../routes';
import type { ScreenName } from '../screenParams';

/**
 * Requires an entry for each `ScreenName` and ties its component to the props of that very route.
 * A name that is added to `ScreenName` without a component here, or a key that is no `ScreenName`,
 * fails the type check. This is the place where a mismatch between a screen and its params shows
 * up, because the stacks cast the components to a plain `ComponentType`. The key is the name used
 * for navigating and need not match the component: `Challenge` shows `Impact`, `Tags` shows
 * `Hashtag`, and `RedemptionHistory` shows `GivingHistory`. Renaming a component therefore leaves
 * its route as it is.
 */
type Screens = { [Name in ScreenName]: ComponentType<ScreenProps<Name>> };

/**
 * The component of every route. What a visitor sees first is imported above; everything else comes
 * through `lazyScreen`, so that the browser fetches it when it is opened.
 */
export const screens: Screens = {
  SignUpIntro,
  UpdateToReview: lazyScreen(async () => (await import('@/features/updatePrompt/UpdateToReview')).UpdateToReview),
  AuthContainer: lazyScreen(async () => (await import('@/features/auth/sheet/AuthContainer')).AuthContainer),
  ForgotPasswordModal: lazyScreen(
    async () => (await import('@/features/auth/sheet/ForgotPasswordModal')).ForgotPasswordModal,
  ),
  WebViewContainer: lazyScreen(async () => (await import('@/components/webPages/WebViewContainer')).WebViewContainer),

  // Signing up
  SignUpSingleAuth: lazyScreen(async () => (await import('@/features/auth/pages/SignUpSingleAuth')).SignUpSingleAuth),
  LogIn: lazyScreen(async () => (await import('@/features/auth/pages/LogIn')).LogIn),
  SignUpFormNew: lazyScreen(async () => (await import('@/features/auth/pages/SignUpFormNew')).SignUpFormNew),
  Onboarding: lazyScreen(async () => (await import('@/features/auth/onboarding/Onboarding')).Onboarding),
  OnboardingTags: lazyScreen(async () => (await import('@/features/auth/onboarding/OnboardingTags')).OnboardingTags),

  // Homes of the tabs
  Feed: FeedWrapper,
  Map: lazyScreen(async () => (await import('@/features/webTabs/Map')).Map),
  Explore: lazyScreen(async () => (await import('@/features/webTabs/Explore')).Explore),
  Marketplace: lazyScreen(async () => (await import('@/features/webTabs/Marketplace')).Marketplace),
  Challenge: lazyScreen(async () => (await import('@/features/impact/tab/Impact')).Impact),

  // Own screens of some stacks
  Activity: lazyScreen(async () => (await import('@/features/activity/Activity')).Activity),
  ReviewReward: lazyScreen(async () => (await import('@/features/posting/reward/ReviewReward')).ReviewReward),
  CreatePost: lazyScreen(async () => (await import('@/features/posts/CreatePost')).CreatePost),
  CreateListingComingSoon: lazyScreen(
    async () => (await import('@/features/marketplace/comingSoon/CreateListingComingSoon')).CreateListingComingSoon,
  ),
  Cuisines: lazyScreen(async () => (await import('@/features/posting/cuisines/Cuisines')).Cuisines),
  Optionals: lazyScreen(async () => (await import('@/features/posting/afterwards/Optionals')).Optionals),
  AddToCollection: lazyScreen(async () => (await import('@/features/lists/saving/AddToCollection')).AddToCollection),
  CreateNewCollection: lazyScreen(
    async () => (await import('@/features/lists/saving/CreateNewCollection')).CreateNewCollection,
  ),
  EditReviewModal: lazyScreen(async () => (await import('@/features/posting/writing/EditReview')).EditReview),

  // Media
  AddPhotos: lazyScreen(async () => (await import('@/features/media/AddPhotos')).AddPhotos),
  CameraImages: lazyScreen(async () => (await import('@/features/media/Camera')).Camera),

  // Entity pages and their lists
  Article: lazyScreen(async () => (await import('@/features/articles/Article')).Article),
  Brand: lazyScreen(async () => (await import('@/features/entities/brand/Brand')).Brand),
  Collection: lazyScreen(async () => (await import('@/features/lists/list/Collection')).Collection),
  Collections: lazyScreen(async () => (await import('@/features/lists/overview/Collections')).Collections),
  Comments: lazyScreen(async () => (await import('@/features/comments/Comments')).Comments),
  Dish: lazyScreen(async () => (await import('@/features/entities/dish/Dish')).Dish),
  Followers: lazyScreen(async () => (await import('@/features/people/Followers')).Followers),
  WhereToBuy: lazyScreen(async () => (await import('@/features/entities/retailers/WhereToBuy')).WhereToBuy),
  Following: lazyScreen(async () => (await import('@/features/people/Following')).Following),
  LikedBy: lazyScreen(async () => (await import('@/features/people/LikedBy')).LikedBy),
  MultipleLocations: lazyScreen(
    async () => (await import('@/features/entities/locations/MultipleLocations')).MultipleLocations,
  ),
  Product: lazyScreen(async () => (await import('@/features/entities/product/Product')).Product),
  RedemptionHistory: lazyScreen(async () => (await import('@/features/impact/history/GivingHistory')).GivingHistory),
  RemoveFromCollection: lazyScreen(
    async () => (await import('@/features/lists/saving/RemoveFromCollection')).RemoveFromCollection,
  ),
  Report: lazyScreen(async () => (await import('@/features/report/Report')).Report),
  ReportDetails: lazyScreen(async () => (await import('@/features/report/ReportDetails')).ReportDetails),
  ReportDone: lazyScreen(async () => (await import('@/features/report/ReportDone')).ReportDone),
  Restaurant: lazyScreen(async () => (await import('@/features/entities/restaurant/Restaurant')).Restaurant),
  Retailers: lazyScreen(async () => (await import('@/features/entities/retailers/Retailers')).Retailers),
  Review: lazyScreen(async () => (await import('@/features/feed/Review')).Review),
  Tags: lazyScreen(async () => (await import('@/features/entities/hashtag/Hashtag')).Hashtag),

  // Direct messages
  Chat: lazyScreen(async () => (await import('@/features/chat/ChatMessage')).ChatMessage),
  Conversations: lazyScreen(async () => (await import('@/features/chat/Conversations')).Conversations),

  // Posting
  GeneralPostFormModal: lazyScreen(async () => (await import('@/features/posts/GeneralPostForm')).GeneralPostForm),
  SalesPostFormModal: lazyScreen(
    async () => (await import('@/features/marketplace/public/SalesPostForm')).SalesPostForm,
  ),
  Step0TypeOrOnboarding: lazyScreen(
    async () => (await import('@/features/posting/start/Step0TypeOrOnboarding')).Step0TypeOrOnboarding,
  ),
  Step1SelectSource: lazyScreen(
    async () => (await import('@/features/posting/source/Step1SelectSource')).Step1SelectSource,
  ),
  Step2SelectItem: lazyScreen(async () => (await import('@/features/posting/item/Step2SelectItem')).Step2SelectItem),
  NewDishModal: lazyScreen(async () => (await import('@/features/posting/newItem/NewDishModal')).NewDishModal),
  AddRestaurantModal: lazyScreen(
    async () => (await import('@/features/posting/askForRestaurant/AddRestaurantModal')).AddRestaurantModal,
  ),
  NewProductModal: lazyScreen(async () => (await import('@/features/posting/newItem/NewProductModal')).NewProductModal),
  NewBrandModal: lazyScreen(async () => (await import('@/features/posting/newItem/NewBrandModal')).NewBrandModal),
  ReviewHub: lazyScreen(async () => (await import('@/features/posting/writing/ReviewHub')).ReviewHub),
  SustainabilityInformation: lazyScreen(
    async () => (await import('@/features/posting/writing/SustainabilityInformation')).SustainabilityInformation,
  ),
  RestaurantOptionals: lazyScreen(
    async () => (await import('@/features/posting/afterwards/RestaurantOptionals')).RestaurantOptionals,
  ),
  BrandOptionals: lazyScreen(async () => (await import('@/features/posting/afterwards/BrandOptionals')).BrandOptionals),

  // Profile and settings
  Profile: lazyScreen(async () => (await import('@/features/profile/Profile')).Profile),
  ChooseIdentity: lazyScreen(async () => (await import('@/features/account/identity/ChooseIdentity')).ChooseIdentity),
  AboutUs: lazyScreen(async () => (await import('@/features/settings/AboutUs')).AboutUs),
  ChangeLanguage: lazyScreen(async () => (await import('@/features/settings/ChangeLanguage')).ChangeLanguage),
  ChangeCurrency: lazyScreen(async () => (await import('@/features/settings/ChangeCurrency')).ChangeCurrency),
  ChangePassword: lazyScreen(async () => (await import('@/features/account/password/ChangePassword')).ChangePassword),
  BlockedMembers: lazyScreen(async () => (await import('@/features/profile/blocked/BlockedMembers')).BlockedMembers),
  DeleteAccount: lazyScreen(async () => (await import('@/features/account/deletion/DeleteAccount')).DeleteAccount),
  DeleteAccountDetails: lazyScreen(
    async () => (await import('@/features/account/deletion/DeleteAccountDetails')).DeleteAccountDetails,
  ),
  DeleteAccountConfirmation: lazyScreen(
    async () => (await import('@/features/account/deletion/DeleteAccountConfirmation')).DeleteAccountConfirmation,
  ),
  EditCollection: lazyScreen(async () => (await import('@/features/lists/editing/EditCollection')).EditCollection),
  EditStoreForm: lazyScreen(
    async () => (await import('@/features/marketplace/storeFront/EditStoreForm')).EditStoreForm,
  ),
  EditProfile: lazyScreen(async () => (await import('@/features/account/profile/EditProfile')).EditProfile),
  EditProfileField: lazyScreen(
    async () => (await import('@/features/account/field/EditProfileField')).EditProfileField,
  ),
  Identity: lazyScreen(async () => (await import('@/features/account/identity/IdentityPicker')).IdentityPicker),
  LikedItemsGrid: lazyScreen(async () => (await import('@/features/profile/history/LikedItemsGrid')).LikedItemsGrid),
  FeedbackModal: lazyScreen(async () => (await import('@/features/account/FeedbackModal')).FeedbackModal),
  ManageCollection: lazyScreen(
    async () => (await import('@/features/lists/managing/ManageCollection')).ManageCollection,
  ),
  Poked: lazyScreen(async () => (await import('@/features/profile/history/Poked')).Poked),
  GiveToPartners: lazyScreen(async () => (await import('@/features/impact/giving/GiveToPartners')).GiveToPartners),
  Settings: lazyScreen(async () => (await import('@/features/settings/Settings')).Settings),
  StoreFront: lazyScreen(async () => (await import('@/features/marketplace/storeFront/StoreFront')).StoreFront),
};
