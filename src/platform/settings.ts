import { sandboxOrigin } from './sandboxAddress';

import {
  COMMUNITY_EQUITY_PARTNER_ID,
  FOOD_CATEGORY_ID,
  LOGGED_OUT_ACCESS_TOKEN,
  SEARCH_APPLICATION_ID,
  SEARCH_KEY,
  ZORVELA_USER_ID,
} from './sandboxDefaults';

const inSandbox = (path: string): string => `${sandboxOrigin}/${path}`;

/** For addresses to which the app appends paths without a leading "/". */
const withClosingSlash = (address: string): string => (address.endsWith('/') ? address : `${address}/`);

const webRootUrl = withClosingSlash(process.env.EXPO_PUBLIC_WEB_ROOT_URL || inSandbox('site/'));
const imageCdnPrefix = withClosingSlash(process.env.EXPO_PUBLIC_IMAGE_CDN_PREFIX || inSandbox('media/image/upload/'));

/**
 * Every address and key of this build. What is not set points at the sandbox.
 * Each variable is named in full, because Expo replaces only names that it can read in the code.
 */
export const settings = {
  apiRoot: withClosingSlash(process.env.EXPO_PUBLIC_API_ROOT || inSandbox('api/')),
  signalsUrl: process.env.EXPO_PUBLIC_SIGNALS_URL || inSandbox('signals'),
  loggedOutAccessToken: process.env.EXPO_PUBLIC_LOGGED_OUT_ACCESS_TOKEN || LOGGED_OUT_ACCESS_TOKEN,

  webRootUrl,
  /** The web site's domain without a sub-domain; its links open the app. */
  webDomain: process.env.EXPO_PUBLIC_WEB_DOMAIN || 'zorvela.example',
  facebookUrl: process.env.EXPO_PUBLIC_FACEBOOK_URL || `${webRootUrl}social/facebook`,
  instagramUrl: process.env.EXPO_PUBLIC_INSTAGRAM_URL || `${webRootUrl}social/instagram`,
  linkedInUrl: process.env.EXPO_PUBLIC_LINKEDIN_URL || `${webRootUrl}social/linkedin`,
  twitterUrl: process.env.EXPO_PUBLIC_TWITTER_URL || `${webRootUrl}social/twitter`,
  /** Another web application whose pages may open inside the app's web pages. If empty, there is none. */
  embeddedAppUrl: process.env.EXPO_PUBLIC_EMBEDDED_APP_URL || '',
  /** The service that shortens invitation links, if there is one, and the beginning of the links that it makes. */
  shortLinksUrl:
    process.env.EXPO_PUBLIC_SHORT_LINKS_URL || (process.env.EXPO_PUBLIC_API_ROOT ? '' : inSandbox('short-links')),
  inviteLinkDomain: process.env.EXPO_PUBLIC_INVITE_LINK_DOMAIN || inSandbox('invite'),
  /** The number under which the iOS store lists the app. */
  iosStoreId: process.env.EXPO_PUBLIC_IOS_STORE_ID || '0000000000',
  contactEmail: process.env.EXPO_PUBLIC_CONTACT_EMAIL || 'hello@zorvela.example',
  engineeringEmail: process.env.EXPO_PUBLIC_ENGINEERING_EMAIL || 'engineering@zorvela.example',

  zorvelaUserId: process.env.EXPO_PUBLIC_ZORVELA_USER_ID || ZORVELA_USER_ID,
  zorvelaCommunityEquityPartnerId:
    process.env.EXPO_PUBLIC_ZORVELA_COMMUNITY_EQUITY_PARTNER_ID || COMMUNITY_EQUITY_PARTNER_ID,
  foodL1CategoryId: process.env.EXPO_PUBLIC_FOOD_L1_CATEGORY_ID || FOOD_CATEGORY_ID,

  imageCdnPrefix,
  imageDeliveryPrefix: withClosingSlash(process.env.EXPO_PUBLIC_IMAGE_DELIVERY_PREFIX || inSandbox('media/delivery/')),
  placeholderImageUrl: process.env.EXPO_PUBLIC_PLACEHOLDER_IMAGE_URL || `${imageCdnPrefix}v1/garden/placeholder.svg`,
  veganStampImageUrl:
    process.env.EXPO_PUBLIC_VEGAN_STAMP_IMAGE_URL || `${imageCdnPrefix}v1/stamp/Verified-Vegan-Stamp-03.webp`,
  videoCdnPrefix: withClosingSlash(process.env.EXPO_PUBLIC_VIDEO_CDN_PREFIX || inSandbox('media/video/upload/')),
  videoUploadUrl: process.env.EXPO_PUBLIC_VIDEO_UPLOAD_URL || inSandbox('media/upload-video'),
  cloudinaryPresetVideo: process.env.EXPO_PUBLIC_CLOUDINARY_PRESET_VIDEO || 'sandbox-video',
  cloudinaryApiKey: process.env.EXPO_PUBLIC_CLOUDINARY_API_KEY || 'sandbox-cloudinary',
  /** The merchant id for Apple Pay. `app.config.ts` adds it to the app's entitlements. */
  merchantIdentifier: process.env.EXPO_PUBLIC_MERCHANT_IDENTIFIER || 'merchant.com.zorvela',

  ipInfoUrl: process.env.EXPO_PUBLIC_IP_INFO_URL || inSandbox('ipinfo/json'),
  ipInfoToken: process.env.EXPO_PUBLIC_IP_INFO_TOKEN || 'sandbox-ipinfo',

  /** The project at the sign-in service. Without a key, the sandbox simulates the service. */
  firebaseApiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY || 'sandbox-firebase',
  firebaseAuthDomain: process.env.EXPO_PUBLIC_FIREBASE_AUTH_DOMAIN || 'sandbox.firebaseapp.com',
  firebaseProjectId: process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID || 'sandbox',
  isSignInSimulated: !process.env.EXPO_PUBLIC_FIREBASE_API_KEY,
  googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || 'sandbox-google',

  /** The hosted search is found by the application's id. Without an id, the sandbox simulates the search. */
  searchApplicationId: process.env.EXPO_PUBLIC_ALGOLIA_APPLICATION_ID || SEARCH_APPLICATION_ID,
  searchKey: process.env.EXPO_PUBLIC_ALGOLIA_SEARCH_KEY || SEARCH_KEY,
  searchHost: process.env.EXPO_PUBLIC_ALGOLIA_APPLICATION_ID ? '' : inSandbox('search'),

  gcmSenderId: process.env.EXPO_PUBLIC_GCM_SENDER_ID || 'sandbox-gcm',
  moEngageAppKey: process.env.EXPO_PUBLIC_MOENGAGE_APP_KEY || 'sandbox-moengage',
  launchDarklyMobileKey: process.env.EXPO_PUBLIC_LAUNCHDARKLY_MOBILE_KEY || 'sandbox-launchdarkly',
  /** Without a key for the chat service, the sandbox simulates it. */
  streamApiKey: process.env.EXPO_PUBLIC_STREAM_API_KEY || 'sandbox-stream',
  streamHost: process.env.EXPO_PUBLIC_STREAM_API_KEY ? 'https://chat.stream-io-api.com' : inSandbox('stream'),
  isChatSimulated: !process.env.EXPO_PUBLIC_STREAM_API_KEY,
  /** Sentry accepts only a URL here, so the sandbox's default is one, too. */
  sentryDsn: process.env.EXPO_PUBLIC_SENTRY_DSN || `${sandboxOrigin.replace('://', '://sandbox@')}/1`,
  datadogClientToken: process.env.EXPO_PUBLIC_DATADOG_CLIENT_TOKEN || 'sandbox-datadog',
  datadogApplicationId: process.env.EXPO_PUBLIC_DATADOG_APPLICATION_ID || 'sandbox-datadog-application',
};
