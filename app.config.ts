import type { ExpoConfig } from 'expo/config';

import { embeddedFonts } from './plugins/embeddedFonts';
import { permissionTexts } from './plugins/permissionTexts';
import { withActivityStart } from './plugins/withActivityStart';
import { withAndroidBuild } from './plugins/withAndroidBuild';
import { withCampaigns } from './plugins/withCampaigns';
import { withMergedManifest } from './plugins/withMergedManifest';
import { withoutCapture } from './plugins/withoutCapture';
import { withRootComponentName } from './plugins/withRootComponentName';

const name = 'Zorvela';
const launcher = './src/assets/launcher';

/** Links to these hosts open the app. They must be the same as in `linkPrefixes` (src/app/config.ts). */
const domain = process.env.EXPO_PUBLIC_WEB_DOMAIN || 'zorvela.example';
const hosts = ['www.', 'app.', 'web.', ''].map((subdomain) => subdomain + domain);

/** The two config files of the Firebase project. They belong to the build, not into the repository. */
const googleServices = {
  android: process.env.GOOGLE_SERVICES_JSON,
  ios: process.env.GOOGLE_SERVICES_PLIST,
};

/** The account at the marketing platform, and the number of the data centre that keeps it. */
const campaigns = {
  appKey: process.env.EXPO_PUBLIC_MOENGAGE_APP_KEY,
  dataCentre: process.env.MOENGAGE_DATA_CENTER,
};

/** The stores accept each build number only once. */
const buildNumber = process.env.APP_BUILD_NUMBER || '1';

const config: ExpoConfig = {
  name,
  slug: 'zvlmobile',
  version: process.env.APP_VERSION || '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: `${launcher}/icon.png`,
  ios: {
    bundleIdentifier: 'com.zvlmobile',
    buildNumber,
    associatedDomains: hosts.map((host) => `applinks:${host}`),
    usesAppleSignIn: true,
    infoPlist: {
      ...permissionTexts.en,
      LSApplicationQueriesSchemes: ['comgooglemaps'],
      // The web sites of small restaurants open in the app, and some of them have no HTTPS.
      NSAppTransportSecurity: { NSAllowsArbitraryLoadsInWebContent: true, NSAllowsLocalNetworking: true },
    },
    // Apple requires a reason for reading the free disk space, and the prebuilt `expo-file-system` gives none.
    privacyManifests: {
      NSPrivacyAccessedAPITypes: [
        {
          NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryDiskSpace',
          NSPrivacyAccessedAPITypeReasons: ['E174.1', '85F4.1'],
        },
      ],
    },
    googleServicesFile: googleServices.ios,
  },
  android: {
    package: 'com.zvlmobile',
    versionCode: Number(buildNumber),
    adaptiveIcon: { foregroundImage: `${launcher}/iconForeground.png`, backgroundColor: '#F9642D' },
    googleServicesFile: googleServices.android,
    // What the app stores is encrypted with a key that never leaves this phone, so a backup would be useless.
    allowBackup: false,
    // Expo's template requests it, for messages during development.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  // iOS shows these texts in the first of the person's languages that is listed here, so English has to be one of them.
  locales: Object.fromEntries(Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }])),
  web: { bundler: 'metro', output: 'single', favicon: `${launcher}/favicon.png` },
  plugins: [
    ['./plugins/withClaimedPaths', hosts],
    'expo-apple-authentication',
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-font', embeddedFonts],
    ['expo-location', { locationAlwaysPermission: false, locationAlwaysAndWhenInUsePermission: false }],
    ['expo-media-library', { granularPermissions: ['photo', 'video'], preventAutomaticLimitedAccessAlert: true }],
    ['expo-notifications', { icon: `${launcher}/notification.png`, color: '#F9642D' }],
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-splash-screen', { image: `${launcher}/splash.png`, imageWidth: 160, backgroundColor: '#FFFFFF' }],
    // iPhones use Apple's maps, which need no key. On Android the maps crash the app without any.
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_ANDROID_KEY || 'none' }],
    // Payments that leave the app return by a link with the bundle identifier as scheme. Expo always registers that.
    [
      '@stripe/stripe-react-native',
      {
        merchantIdentifier: process.env.EXPO_PUBLIC_MERCHANT_IDENTIFIER || 'merchant.com.zorvela',
        enableGooglePay: true,
      },
    ],
    ['react-native-permissions', { iosPermissions: ['Camera', 'LocationWhenInUse', 'Notifications', 'PhotoLibrary'] }],
    [
      'expo-build-properties',
      {
        ios: {
          // Google's libraries for iOS come as Swift frameworks.
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'react-native-maps'],
          // Without it, apps that were built with Xcode 27 crash at launch.
          enableSceneSupport: true,
        },
        // Android, too, has to open web sites without HTTPS, but cannot allow HTTP for web pages alone. The app itself
        // uses HTTPS (src/api/http.ts).
        android: { usesCleartextTraffic: true },
      },
    ],
    ...(googleServices.android && googleServices.ios
      ? ['@react-native-firebase/app', '@react-native-google-signin/google-signin']
      : []),
  ],
  experiments: { reactCompiler: true },
  // The app does not use Expo Router, which would take src/app for its own folder of screens.
  extra: { router: { root: 'app' } },
};

export default withCampaigns(
  withActivityStart(withAndroidBuild(withMergedManifest(withoutCapture(withRootComponentName(config, 'zvlmobile'))))),
  campaigns,
);
