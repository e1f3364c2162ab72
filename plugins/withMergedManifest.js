const { readFileSync } = require('node:fs');
const path = require('node:path');

const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Of several that want the same, Android takes one only; these keep it from those that the app needs. */
const unwanted = [
  // It would keep the product's own messages from the app, which hands over the campaigns (src/platform/push.ts).
  { library: 'react-native-moengage', kind: 'service', name: 'com.moengage.firebase.MoEFireBaseMessagingService' },
  // It would keep the camera from the file fields of web pages.
  { library: '@stripe/stripe-react-native', kind: 'provider', name: 'com.reactnativestripesdk.StripeFileProvider' },
];

/**
 * Removing what is no longer there would pass unnoticed, and leave a renamed one in its place.
 * @param {string} library @param {string} name
 */
function refuseOtherLibrary(library, name) {
  const file = path.join(
    path.dirname(require.resolve(`${library}/package.json`)),
    'android/src/main/AndroidManifest.xml',
  );
  if (!readFileSync(file, 'utf8').includes(`"${name}"`)) {
    throw new Error(`${library} does not register ${name} where expected (${file})`);
  }
}

/**
 * A build merges the app's manifest with those of its libraries. Here the app says what holds where they differ.
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withMergedManifest = (config) =>
  withAndroidManifest(config, (mod) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    /** @type {Record<string, any>} */
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    application.$['tools:replace'] = 'android:allowBackup';
    for (const { library, kind, name } of unwanted) {
      refuseOtherLibrary(library, name);
      const others = (application[kind] ?? []).filter(({ $ }) => $['android:name'] !== name);
      application[kind] = [...others, { $: { 'android:name': name, 'tools:node': 'remove' } }];
    }
    return mod;
  });

module.exports = { withMergedManifest };
