import { INCREMENT_RELOGIN_COUNT } from '@/state/app/actionTypes';
import { updateExchangeRate } from '@/state/exchangeRate/exchangeRateSlice';
import { updateBuyerAddress } from '@/state/marketplace/marketplaceSlice';
import { setIsCheckingStripeStatus } from '@/state/stripeOnboarding/stripeOnboardingSlice';
import type { AppThunk } from '@/state/types';
import { flushAndSerializeImpressions, saveImpression } from '@/tracking/impressions';

import { articles } from './articles';
import { auth } from './auth';
import { brands } from './brands';
import { fetchCategories } from './categories';
import { challenge } from './challenge';
import { collections } from './collections';
import { dishes } from './dishes';
import { generalPost } from './generalPost';
import { giveToPartners, resetGiveToPartners } from './giveToPartners';
import { hashtags } from './hashtags';
import { fetchImpact } from './impact/fetchImpact';
import { showImpactProgress } from './impact/showImpactProgress';
import { listing } from './listing';
import { location } from './location';
import { clearSearch, findHashtag } from './mentions';
import { notifications } from './notifications';
import { post } from './post';
import { products } from './products';
import { restaurants } from './restaurants';
import { fetchRestaurantsForNewPost } from './restaurantsForNewPost';
import { reviews } from './reviews';
import { search } from './search';
import { shared } from './shared';
import { users } from './users';

const incrementReloginCount = (): AppThunk => (dispatch) => {
  dispatch({ type: INCREMENT_RELOGIN_COUNT });
};

/** Every service under the name by which screens know it. */
export const services = {
  app: { incrementReloginCount },
  articles,
  auth,
  brands,
  categories: { fetchCategories },
  challenge,
  collections,
  delivery: { updateBuyerAddress },
  dishes,
  exchangeRate: { updateExchangeRate },
  fetchRestaurantsForNewPost,
  generalPost,
  giveToPartnersActions: { giveToPartners, resetGiveToPartners },
  hashtags,
  impact: { fetchImpact, showImpactProgress },
  impressions: { saveImpression, flushAndSerializeImpressions },
  listing,
  location,
  mentions: { findHashtag, clearSearch },
  notifications,
  post,
  products,
  restaurants,
  reviews,
  search,
  shared,
  stripeOnboarding: { setIsCheckingStripeStatus },
  /** Not `shared.updateProfile`, which saves other fields, too, such as the currency. */
  updateProfile: shared.updateProfileForUserLocation,
  users,
};
