const { withAppDelegate, withMainApplication } = require('expo/config-plugins');

/**
 * Inserts lines after the match of a pattern, and throws if there is none.
 * @param {string} source @param {RegExp} pattern @param {string} lines @param {string} file
 */
function insertAfter(source, pattern, lines, file) {
  if (source.includes(lines)) return source;
  if (!pattern.test(source))
    throw new Error(`The marketing platform cannot be added to ${file} (nothing matches ${pattern})`);
  return source.replace(pattern, (found) => `${found}\n${lines}`);
}

/** @param {string} [dataCentre] */
function checkDataCentre(dataCentre) {
  if (!/^[1-9]$/.test(dataCentre ?? '')) {
    throw new Error('MOENGAGE_DATA_CENTER must be the number (1 to 9) of the data centre that holds your account');
  }
  return dataCentre;
}

const androidImports = `
import com.moengage.core.DataCenter
import com.moengage.core.MoEngage
import com.moengage.core.config.NotificationConfig
import com.moengage.react.MoEInitializer`;

/** @param {string} appKey @param {string | undefined} dataCentre */
const androidStart = (appKey, dataCentre) => `
    MoEInitializer.initializeDefaultInstance(
      applicationContext,
      MoEngage.Builder(this, ${JSON.stringify(appKey)}, DataCenter.DATA_CENTER_${dataCentre})
        .configureNotificationMetaData(NotificationConfig(R.drawable.notification_icon, R.mipmap.ic_launcher))
    )`;

/** @param {string} appKey @param {string | undefined} dataCentre */
const iosStart = (appKey, dataCentre) => `    MoEngageInitializer.sharedInstance().initializeDefaultSDKConfig(
      MoEngageSDKConfig(appId: ${JSON.stringify(appKey)}, dataCenter: .data_center_0${dataCentre}),
      andLaunchOptions: launchOptions ?? [:])
`;

/**
 * Starts the marketing platform from the native code, since it has to run before any JavaScript does. Without an
 * account it is not started at all.
 * @type {import('expo/config-plugins').ConfigPlugin<{ appKey?: string, dataCentre?: string }>}
 */
const withCampaigns = (config, { appKey, dataCentre }) => {
  if (!appKey) return config;
  const withAndroid = withMainApplication(config, (mod) => {
    const file = 'MainApplication';
    const imported = insertAfter(mod.modResults.contents, /^package .*$/m, androidImports, file);
    const start = androidStart(appKey, checkDataCentre(dataCentre));
    mod.modResults.contents = insertAfter(imported, /^ *super\.onCreate\(\)$/m, start, file);
    return mod;
  });
  return withAppDelegate(withAndroid, (mod) => {
    const file = 'AppDelegate';
    const imports = 'import MoEngageSDK\nimport ReactNativeMoEngage';
    const imported = insertAfter(mod.modResults.contents, /^import React$/m, imports, file);
    const start = iosStart(appKey, checkDataCentre(dataCentre));
    mod.modResults.contents = insertAfter(
      imported,
      /didFinishLaunchingWithOptions launchOptions:.*\n *\) -> Bool \{$/m,
      start,
      file,
    );
    return mod;
  });
};

module.exports = { withCampaigns };
