import type { Copy } from '../../copy';

import { activity, notificationCard, permissionsNotification, permissions } from './activity';
import { app } from './app';
import { addCollection, collections } from './collections';
import { calendar, date } from './dates';
import { cuisines, dining, locationPermission } from './dining';
import { dish, dishes, dishFilters } from './dish';
import { editProfile } from './editProfile';
import { article, explore, search, tags } from './explore';
import {
  emptyFeed,
  feed,
  shareBottomSheet,
  moreActions,
  shared,
  repost,
  blockContent,
  personalisedFeed,
} from './feed';
import { challenge, giveToPartners, impact, reviewReward, impactStatus } from './impact';
import { salesPostForm, salesPost, marketplace, checkoutModal, validation } from './marketplace';
import { ambassadorAttribution, chooseIdentity, onboarding } from './onboarding';
import { post } from './post';
import { changeLanguage, changeCurrency } from './preferences';
import { brand, product, products, productFilters, rdbp, retailer, whereToBuy } from './product';
import {
  blockMember,
  followers,
  likedBy,
  likedItems,
  likedReviews,
  suggestedUsers,
  suggestedUserCard,
  profile,
  userBottomSheet,
} from './profile';
import { report, reportDetails, reportDone } from './report';
import { addRestaurant, multipleLocations, poked, pokeModal, restaurant } from './restaurant';
import { media, review, reviewModal, generalPost, updateToReview, comments } from './review';
import { feedback, settings } from './settings';
import { sharing } from './sharing';
import { changePassword, forgotPassword, logIn, verification, firebaseAuth } from './signIn';
import { referral, signUp, notLoggedInSection, simpleSignUp } from './signUp';
import { header, infoHeading, sustainabilityLabels } from './sustainability';
import { errorBugSection, forceUpdate, webview } from './system';
import { vouchers, voucherTerms } from './vouchers';

/** The Italian texts. */
export const it: Copy = {
  app,
  activity,
  addCollection,
  addRestaurant,
  ambassadorAttribution,
  article,
  blockMember,
  brand,
  calendar,
  challenge,
  changeLanguage,
  changePassword,
  chooseIdentity,
  collections,
  cuisines,
  date,
  dining,
  dish,
  dishes,
  dishFilters,
  emptyFeed,
  editProfile,
  explore,
  feed,
  feedback,
  followers,
  forgotPassword,
  giveToPartners,
  likedBy,
  likedItems,
  likedReviews,
  locationPermission,
  logIn,
  shareBottomSheet,
  suggestedUsers,
  suggestedUserCard,
  media,
  moreActions,
  multipleLocations,
  notificationCard,
  onboarding,
  permissionsNotification,
  permissions,
  poked,
  pokeModal,
  post,
  product,
  profile,
  products,
  productFilters,
  rdbp,
  referral,
  restaurant,
  report,
  reportDetails,
  reportDone,
  retailer,
  review,
  reviewModal,
  salesPostForm,
  search,
  settings,
  shared,
  sharing,
  signUp,
  tags,
  userBottomSheet,
  verification,
  vouchers,
  voucherTerms,
  notLoggedInSection,
  generalPost,
  salesPost,
  errorBugSection,
  impact,
  marketplace,
  header,
  infoHeading,
  sustainabilityLabels,
  forceUpdate,
  repost,
  checkoutModal,
  changeCurrency,
  whereToBuy,
  updateToReview,
  reviewReward,
  validation,
  webview,
  blockContent,
  impactStatus,
  comments,
  simpleSignUp,
  firebaseAuth,
  personalisedFeed,
};
