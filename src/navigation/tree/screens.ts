import type { ComponentType } from 'react';

import { SignUpIntro } from '@/features/auth/welcome/SignUpIntro';
import { FeedWrapper } from '@/features/feed/FeedWrapper';
import { PendingScreen } from '@/features/pending/PendingScreen';

import type { ScreenProps } from '../routes';
import type { ScreenName } from '../screenParams';
import { lazyScreen } from './lazyScreen';

type Screens = { [Name in ScreenName]: ComponentType<ScreenProps<Name>> };

/**
 * The component of every route. What a visitor sees first is imported above; everything else comes
 * through `lazyScreen`, so that the browser fetches it when it is opened:
 * `Dish: lazyScreen(async () => (await import('@/features/entities/DishScreen')).DishScreen),`
 */
export const screens: Screens = {
  SignUpIntro,
  UpdateToReview: lazyScreen(
    async () => (await import('@/features/updatePrompt/UpdateToReview')).UpdateToReview,
  ),
  AuthContainer: lazyScreen(async () => (await import('@/features/auth/sheet/AuthContainer')).AuthContainer),
  ForgotPasswordModal: lazyScreen(
    async () => (await import('@/features/auth/sheet/ForgotPasswordModal')).ForgotPasswordModal,
  ),
  WebViewContainer: lazyScreen(
    async () => (await import('@/components/webPages/WebViewContainer')).WebViewContainer,
  ),

  // Signing up
  SignUpSingleAuth: lazyScreen(
    async () => (await import('@/features/auth/pages/SignUpSingleAuth')).SignUpSingleAuth,
  ),
  LogIn: lazyScreen(async () => (await import('@/features/auth/pages/LogIn')).LogIn),
  SignUpFormNew: lazyScreen(async () => (await import('@/features/auth/pages/SignUpFormNew')).SignUpFormNew),
  Onboarding: lazyScreen(async () => (await import('@/features/auth/onboarding/Onboarding')).Onboarding),
  OnboardingTags: lazyScreen(
    async () => (await import('@/features/auth/onboarding/OnboardingTags')).OnboardingTags,
  ),

  // Homes of the tabs
  Feed: FeedWrapper,
  Map: lazyScreen(async () => (await import('@/features/webTabs/Map')).Map),
  Explore: lazyScreen(async () => (await import('@/features/webTabs/Explore')).Explore),
  Marketplace: lazyScreen(async () => (await import('@/features/webTabs/Marketplace')).Marketplace),
  Challenge: PendingScreen,

  // Own screens of some stacks
  Activity: lazyScreen(async () => (await import('@/features/activity/Activity')).Activity),
  ReviewReward: PendingScreen,
  CreatePost: PendingScreen,
  CreateListingComingSoon: PendingScreen,
  Cuisines: PendingScreen,
  Optionals: PendingScreen,
  AddToCollection: PendingScreen,
  CreateNewCollection: PendingScreen,
  EditReviewModal: PendingScreen,

  // Media
  AddPhotos: lazyScreen(async () => (await import('@/features/media/AddPhotos')).AddPhotos),
  CameraImages: lazyScreen(async () => (await import('@/features/media/Camera')).Camera),

  // Entity pages and their lists
  Article: PendingScreen,
  Brand: PendingScreen,
  Collection: PendingScreen,
  Collections: PendingScreen,
  Comments: lazyScreen(async () => (await import('@/features/comments/Comments')).Comments),
  Dish: lazyScreen(async () => (await import('@/features/entities/dish/Dish')).Dish),
  Followers: lazyScreen(async () => (await import('@/features/people/Followers')).Followers),
  WhereToBuy: PendingScreen,
  Following: lazyScreen(async () => (await import('@/features/people/Following')).Following),
  LikedBy: lazyScreen(async () => (await import('@/features/people/LikedBy')).LikedBy),
  MultipleLocations: lazyScreen(
    async () => (await import('@/features/entities/locations/MultipleLocations')).MultipleLocations,
  ),
  Product: PendingScreen,
  RedemptionHistory: PendingScreen,
  RemoveFromCollection: PendingScreen,
  Report: lazyScreen(async () => (await import('@/features/report/Report')).Report),
  ReportDetails: lazyScreen(async () => (await import('@/features/report/ReportDetails')).ReportDetails),
  ReportDone: lazyScreen(async () => (await import('@/features/report/ReportDone')).ReportDone),
  Restaurant: lazyScreen(async () => (await import('@/features/entities/restaurant/Restaurant')).Restaurant),
  Retailers: PendingScreen,
  Review: lazyScreen(async () => (await import('@/features/feed/Review')).Review),
  Tags: PendingScreen,

  // Direct messages
  Chat: PendingScreen,
  Conversations: PendingScreen,

  // Posting
  GeneralPostFormModal: PendingScreen,
  SalesPostFormModal: PendingScreen,
  Step0TypeOrOnboarding: PendingScreen,
  Step1SelectSource: PendingScreen,
  Step2SelectItem: PendingScreen,
  NewDishModal: PendingScreen,
  AddRestaurantModal: PendingScreen,
  NewProductModal: PendingScreen,
  NewBrandModal: PendingScreen,
  ReviewHub: PendingScreen,
  SustainabilityInformation: PendingScreen,
  RestaurantOptionals: PendingScreen,
  BrandOptionals: PendingScreen,

  // Profile and settings
  Profile: PendingScreen,
  ChooseIdentity: PendingScreen,
  AboutUs: lazyScreen(async () => (await import('@/features/settings/AboutUs')).AboutUs),
  ChangeLanguage: lazyScreen(async () => (await import('@/features/settings/ChangeLanguage')).ChangeLanguage),
  ChangeCurrency: lazyScreen(async () => (await import('@/features/settings/ChangeCurrency')).ChangeCurrency),
  ChangePassword: PendingScreen,
  BlockedMembers: PendingScreen,
  DeleteAccount: PendingScreen,
  DeleteAccountDetails: PendingScreen,
  DeleteAccountConfirmation: PendingScreen,
  EditCollection: PendingScreen,
  EditStoreForm: PendingScreen,
  EditProfile: PendingScreen,
  EditProfileField: PendingScreen,
  Identity: PendingScreen,
  LikedItemsGrid: PendingScreen,
  FeedbackModal: PendingScreen,
  ManageCollection: PendingScreen,
  Poked: PendingScreen,
  GiveToPartners: PendingScreen,
  Settings: lazyScreen(async () => (await import('@/features/settings/Settings')).Settings),
  StoreFront: PendingScreen,
};
