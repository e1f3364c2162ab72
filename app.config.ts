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
const mark = './src/assets/launcher';

/** Links to these hosts open the app: the same that `linkPrefixes` of src/app/config.ts names. */
const domain = process.env.EXPO_PUBLIC_WEB_DOMAIN || 'zorvela.example';
const hosts = ['www.', 'app.', 'web.', ''].map((subdomain) => subdomain + domain);

/** The two files of the project at Google, which belong to the build and not into the repository. */
const googleServices = {
  android: process.env.GOOGLE_SERVICES_JSON,
  ios: process.env.GOOGLE_SERVICES_PLIST,
};

/** The account at the marketing platform, whose data lie in one of several centres. */
const campaigns = {
  appKey: process.env.EXPO_PUBLIC_MOENGAGE_APP_KEY,
  dataCentre: process.env.MOENGAGE_DATA_CENTER,
};

/** The stores take each build number once. */
const buildNumber = process.env.APP_BUILD_NUMBER || '1';

const config: ExpoConfig = {
  name,
  slug: 'zvlmobile',
  version: process.env.APP_VERSION || '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: `${mark}/icon.png`,
  ios: {
    bundleIdentifier: 'com.zvlmobile',
    buildNumber,
    associatedDomains: hosts.map((host) => `applinks:${host}`),
    usesAppleSignIn: true,
    infoPlist: {
      ...permissionTexts.en,
      LSApplicationQueriesSchemes: ['comgooglemaps'],
      // The web sites of small restaurants open in here, and some of them have no encryption.
      NSAppTransportSecurity: { NSAllowsArbitraryLoadsInWebContent: true, NSAllowsLocalNetworking: true },
    },
    // The toolkit's file library comes ready-made, and without its own answer why it reads how much room there is.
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
    adaptiveIcon: { foregroundImage: `${mark}/iconForeground.png`, backgroundColor: '#F9642D' },
    googleServicesFile: googleServices.android,
    // What the app keeps is of use on this phone alone, whose key store has the key to it.
    allowBackup: false,
    // The toolkit asks for it, to show its messages during development.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  // An iPhone asks in the first of its owner's languages that it finds here, so English is one of them.
  locales: Object.fromEntries(Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }])),
  web: { bundler: 'metro', output: 'single', favicon: `${mark}/favicon.png` },
  plugins: [
    ['./plugins/withClaimedPaths', hosts],
    'expo-apple-authentication',
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-font', embeddedFonts],
    ['expo-location', { locationAlwaysPermission: false, locationAlwaysAndWhenInUsePermission: false }],
    ['expo-media-library', { granularPermissions: ['photo', 'video'], preventAutomaticLimitedAccessAlert: true }],
    ['expo-notifications', { icon: `${mark}/notification.png`, color: '#F9642D' }],
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-splash-screen', { image: `${mark}/splash.png`, imageWidth: 160, backgroundColor: '#FFFFFF' }],
    // iPhones bring their own maps. Android's end the app when they find no key at all.
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_ANDROID_KEY || 'none' }],
    // A payment that had to leave the app comes back under the bundle's identifier, which is always a scheme of the app.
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
          // What Xcode 27 builds ends at launch without it.
          enableSceneSupport: true,
        },
        // For the same web sites: Android knows no rule for web pages alone. The app's own requests hold to one (src/api/http.ts).
        android: { usesCleartextTraffic: true },
      },
    ],
    ...(googleServices.android && googleServices.ios
      ? ['@react-native-firebase/app', '@react-native-google-signin/google-signin']
      : []),
  ],
  experiments: { reactCompiler: true },
  // Expo has a router that finds its screens in folders, which is not used here. It would take src/app for its own.
  extra: { router: { root: 'app' } },
};

export default withCampaigns(
  withActivityStart(withAndroidBuild(withMergedManifest(withoutCapture(withRootComponentName(config, 'zvlmobile'))))),
  campaigns,
);
