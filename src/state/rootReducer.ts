import { combineReducers, type Reducer, type UnknownAction } from '@reduxjs/toolkit';

import { queryCache } from '@/api/queryCache';

import { appReducer } from './app/reducer';
import { articlesReducer } from './articles/reducer';
import { LOG_OUT } from './auth/actionTypes';
import { authReducer } from './auth/reducer';
import { blockContentReducer } from './blockContent/blockContentSlice';
import { brandsReducer } from './brands/reducer';
import { categoriesReducer } from './categories/reducer';
import { collectionItemsReducer } from './collectionItems/reducer';
import { collectionsReducer } from './collections/reducer';
import { currencyCodeReducer } from './currencyCode/reducer';
import { deviceInfoReducer } from './deviceInfo/reducer';
import { diaryEntriesReducer } from './diaryEntries/reducer';
import { dishesReducer } from './dishes/reducer';
import { exchangeRateReducer } from './exchangeRate/exchangeRateSlice';
import { followsReducer } from './follows/reducer';
import { hashtagsReducer } from './hashtags/reducer';
import { imagesReducer } from './images/reducer';
import { impactReducer } from './impact/reducer';
import { buffer } from './impressions/reducer';
import { withoutLoadingFlags } from './loadingFlags';
import { locationReducer } from './location/reducer';
import { marketplaceReducer } from './marketplace/marketplaceSlice';
import { withoutFormerMember } from './memberChange';
import { mentionsReducer } from './mentions/reducer';
import { messagingReducer } from './messaging/reducer';
import { nearMeReducer } from './nearMe/reducer';
import { notificationReducer } from './notification/notificationSlice';
import { notificationsReducer } from './notifications/reducer';
import { partnersReducer } from './partners/reducer';
import { positionReducer } from './position/reducer';
import { productsReducer } from './products/reducer';
import { profileReducer } from './profile/profileSlice';
import { redemptionsReducer } from './redemptions/reducer';
import { restaurantsReducer } from './restaurants/reducer';
import { reviewsReducer } from './reviews/reducer';
import { searchReducer } from './search/reducer';
import { signupReducer } from './signup/signupSlice';
import { storeFrontFormReducer } from './storeFrontForm/storeFrontFormSlice';
import { streamChatReducer } from './streamChat/streamChatSlice';
import { stripeReducer } from './stripe/stripeSlice';
import { stripeOnboardingReducer } from './stripeOnboarding/stripeOnboardingSlice';
import { tagsReducer } from './tags/reducer';
import { tipReducer } from './tip/tipSlice';
import { tokenReducer } from './token/reducer';
import { uiReducer } from './ui/reducer';
import { usersReducer } from './users/reducer';
import { webViewReducer } from './webView/webViewSlice';

const allReducers = combineReducers({
  app: appReducer,
  brands: brandsReducer,
  blockContent: blockContentReducer,
  currencyCode: currencyCodeReducer,
  hashtags: hashtagsReducer,
  search: searchReducer,
  position: positionReducer,
  nearMe: nearMeReducer,
  deviceInfo: deviceInfoReducer,
  redemptions: redemptionsReducer,
  tags: tagsReducer,
  articles: articlesReducer,
  auth: authReducer,
  categories: categoriesReducer,
  collections: collectionsReducer,
  collectionItems: collectionItemsReducer,
  diaryEntries: diaryEntriesReducer,
  dishes: dishesReducer,
  images: imagesReducer,
  impressions: buffer,
  location: locationReducer,
  marketplace: marketplaceReducer,
  exchangeRate: exchangeRateReducer,
  notifications: notificationsReducer,
  notification: notificationReducer,
  partners: partnersReducer,
  products: productsReducer,
  profile: profileReducer,
  restaurants: restaurantsReducer,
  reviews: reviewsReducer,
  ui: uiReducer,
  token: tokenReducer,
  users: usersReducer,
  messaging: messagingReducer,
  mentions: mentionsReducer,
  streamChat: streamChatReducer,
  stripe: stripeReducer,
  stripeOnboarding: stripeOnboardingReducer,
  storeFrontForm: storeFrontFormReducer,
  signup: signupReducer,
  tip: tipReducer,
  [queryCache.reducerPath]: queryCache.reducer,
  impact: impactReducer,
  follows: followsReducer,
  webView: webViewReducer,
});

type State = ReturnType<typeof allReducers>;

/** Each reducer is typed for the actions that it knows, but gets all of them. */
const reduce = allReducers as Reducer<State, UnknownAction, Partial<State>>;

export const rootReducer: typeof reduce = (state, action) => {
  const next = reduce(state && withoutFormerMember(state, action), action);
  return action.type === LOG_OUT ? withoutLoadingFlags(next) : next;
};
