const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Android opens the app for those pages of its web site that the app can show. What these are, the app's own code tells,
 * which is read only where a native project is made.
 * @type {import('expo/config-plugins').ConfigPlugin<string[]>}
 */
const withClaimedPaths = (config, hosts) =>
  withAndroidManifest(config, (mod) => {
    const { claimedPaths } = require('tsx/cjs/api').require('../src/navigation/claimedPaths.ts', __filename);
    const data = [...hosts.map((host) => ({ scheme: 'https', host })), ...claimedPaths()];
    const links = { action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'], data };
    mod.modResults = AndroidConfig.IntentFilters.setAndroidIntentFilters(
      { android: { intentFilters: [links] } },
      mod.modResults,
    );
    return mod;
  });

module.exports = withClaimedPaths;
