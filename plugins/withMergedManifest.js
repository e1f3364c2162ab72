const { readFileSync } = require('node:fs');
const path = require('node:path');

const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Components of libraries that compete with those that the app needs: Android uses only one for each purpose. */
const unwanted = [
  // It would get all push messages in place of the app, which passes the campaigns on itself (src/platform/push.ts).
  { library: 'react-native-moengage', kind: 'service', name: 'com.moengage.firebase.MoEFireBaseMessagingService' },
  // With it, file fields of web pages could not use the camera.
  { library: '@stripe/stripe-react-native', kind: 'provider', name: 'com.reactnativestripesdk.StripeFileProvider' },
];

/**
 * Throws if a library no longer has the component. It may have another name now, and would then not be removed.
 * @param {string} library @param {string} name
 */
function checkComponent(library, name) {
  const file = path.join(
    path.dirname(require.resolve(`${library}/package.json`)),
    'android/src/main/AndroidManifest.xml',
  );
  if (!readFileSync(file, 'utf8').includes(`"${name}"`)) {
    throw new Error(`${library} does not register ${name} where expected (${file})`);
  }
}

/**
 * Resolves conflicts between the manifests of the app and its libraries, which a build merges.
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withMergedManifest = (config) =>
  withAndroidManifest(config, (mod) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    /** @type {Record<string, any>} */
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    application.$['tools:replace'] = 'android:allowBackup';
    for (const { library, kind, name } of unwanted) {
      checkComponent(library, name);
      const others = (application[kind] ?? []).filter(({ $ }) => $['android:name'] !== name);
      application[kind] = [...others, { $: { 'android:name': name, 'tools:node': 'remove' } }];
    }
    return mod;
  });

module.exports = { withMergedManifest };
