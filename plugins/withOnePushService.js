const { readFileSync } = require('node:fs');
const path = require('node:path');

const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const library = 'react-native-moengage';
const service = 'com.moengage.firebase.MoEFireBaseMessagingService';

/** Removing what is no longer there would pass unnoticed, and leave a renamed service in its place. */
function refuseOtherLibrary() {
  const file = path.join(
    path.dirname(require.resolve(`${library}/package.json`)),
    'android/src/main/AndroidManifest.xml',
  );
  if (!readFileSync(file, 'utf8').includes(`"${service}"`)) {
    throw new Error(`${library} does not register ${service} where expected (${file})`);
  }
}

/**
 * Android gives a push message to one service only. The marketing platform brings one that keeps the product's own
 * messages from the app, so it goes; the app hands over the campaigns (src/platform/push.ts).
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withOnePushService = (config) =>
  withAndroidManifest(config, (mod) => {
    refuseOtherLibrary();
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    const others = (application.service ?? []).filter(({ $ }) => $['android:name'] !== service);
    application.service = [...others, { $: { 'android:name': service, 'tools:node': 'remove' } }];
    return mod;
  });

module.exports = { withOnePushService };
