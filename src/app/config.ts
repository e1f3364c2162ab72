/*
 * Gathers the values that the app reads as constants: links, service keys, ids, API paths, lists
 * and limits. They are read from `settings` and `device`, taken from the constants files or
 * written here, and combined once, when the module is first imported, so assigning a new value to
 * a setting later does not change `config`. `getEnvPath` picks the root under which `apiPaths`
 * builds the API addresses, and `linkPrefixes` is derived from the web domain alone.
 */
import { device } from '@/platform/device';
import { settings } from '@/platform/settings';

import { apiPaths } from './apiPaths';
import { activities, pushedActivities } from './constants/activities';
import { legacyColors } from './constants/legacyColors';
import { marketingAttributes } from './constants/marketingAttributes';

/**
 * Returns a root for every input: an unknown name is not rejected but falls through to the local
 * server on port 3001, the same as for 'development'. Both local roots end with a slash.
 */
export function getEnvPath(environment: string): string {
  if (environment === 'production') return settings.apiRoot;
  return environment === 'test' ? 'http://localhost/' : 'http://localhost:3001/';
}

const { webRootUrl, webDomain } = settings;

/** Links that begin with one of these open the app. */
export const linkPrefixes = ['www.', 'app.', 'web.', ''].map((subdomain) => `https://${subdomain}${webDomain}`);

/**
 * `as const` gives the entries literal, read-only types for the compiler, but freezes nothing at
 * run time. The API paths are built from the production root in every environment. `signals` is
 * spread in last, so it would replace a path of the same name from `apiPaths`.
 */
export const config = {
  app: {
    androidLink: 'https://play.google.com/store/apps/details?id=com.zvlmobile',
    iOSLink: `itms-apps://apps.apple.com/app/id${settings.iosStoreId}`,
    build: device.buildNumber,
    version: device.appVersion,
    facebookLink: settings.facebookUrl,
    instagramLink: settings.instagramUrl,
    linkedInLink: settings.linkedInUrl,
    twitterLink: settings.twitterUrl,
    googleWebClientId: settings.googleWebClientId,
    marketplaceTermsOfUseURL: `${webRootUrl}policies/marketplaceTerms`,
    policiesURL: `${webRootUrl}policies/`,
    userAgreementLink: `${webRootUrl}policies/terms`,
    webRootURL: webRootUrl,
    maxWebviewRetries: 3,
    embeddedAppURL: settings.embeddedAppUrl,
  },
  keys: {
    CLOUDINARY_PRESET_VIDEO: settings.cloudinaryPresetVideo,
    CLOUDINARY_API_KEY: settings.cloudinaryApiKey,
    GCM_SENDER_ID: settings.gcmSenderId,
    IP_INFO_TOKEN: settings.ipInfoToken,
    LAUNCHDARKLY_MOBILE_KEY: settings.launchDarklyMobileKey,
    STREAM_API_KEY: settings.streamApiKey,
    SENTRY_DSN: settings.sentryDsn,
    LOGGED_OUT_ACCESS_TOKEN: settings.loggedOutAccessToken,
    DATADOG_CLIENT_TOKEN: settings.datadogClientToken,
    DATADOG_APPLICATION_ID: settings.datadogApplicationId,
  },
  zorvelaUserId: settings.zorvelaUserId,
  zorvelaCommunityEquityPartnerId: settings.zorvelaCommunityEquityPartnerId,
  foodL1CategoryId: settings.foodL1CategoryId,
  activity: activities,
  actions: pushedActivities,
  api: { ...apiPaths(getEnvPath('production')), signals: settings.signalsUrl },
  colors: legacyColors,
  days: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
  reviews: {
    food: ['taste', 'presentation', 'nutrition', 'value', 'originality'],
    other: ['overall'],
    types: { reviews: ['dish', 'product'], posts: ['general', 'sales'] },
  },
  status: { review: { APPROVED: 'approved', DELETED: 'deleted', INELIGIBLE: 'ineligible', PENDING: 'pending' } },
  lists: {
    priceRange: ['$', '$$', '$$$', '$$$$'],
    vegFriendliness: ['unfriendly', 'friendly', 'very friendly'],
  },
  placeholderImage: settings.placeholderImageUrl,
  /** Shown on the pages of vegan products; 88 by 24. */
  veganStampImage: settings.veganStampImageUrl,
  placeholders: {
    dish: 'icon_dish_white',
    brand: 'icon_brand_white',
    product: 'icon_product_white',
    restaurant: 'icon_restaurant_white',
  },
  feedTypes: { following: 'following', country: 'country', personalised: 'personalised' },
  userAttributes: { MoEngage: marketingAttributes },
  /** How many of the posts seen last are remembered, so that the next start leaves them out of the feed. */
  numberOfReviewsToCache: 60,
  /** The page size of an entity's photo list. */
  imageFetchLimit: 5,
  /** In metres. The viewer's stored position is updated only after moving at least this far. */
  distanceUpdateThreshold: 130,
  sharing: {
    rootUrl: webRootUrl,
    signUpUrl: `${webRootUrl}signup`,
    inviteLinkDomain: settings.inviteLinkDomain,
  },
} as const;
