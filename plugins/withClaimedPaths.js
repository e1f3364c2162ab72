const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Makes Android open the app for those pages of the web site that it can show. The app's own code lists them; it is
 * only loaded when a native project is generated.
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
