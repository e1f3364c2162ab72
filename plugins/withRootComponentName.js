const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

/**
 * Puts the name after the first group of the place, and throws if the template has no such place.
 * @param {string} source @param {RegExp} place @param {string} named @param {string} file
 */
function rename(source, place, named, file) {
  if (source.includes(named)) return source;
  if (!place.test(source)) throw new Error(`${file} does not name the root component where expected (${place})`);
  return source.replace(place, `$1${named}`);
}

/**
 * Sets the name under which the native projects look for the app's root component.
 * @type {import('expo/config-plugins').ConfigPlugin<string>}
 */
const withRootComponentName = (config, name) => {
  const withAndroid = withMainActivity(config, (mod) => {
    const place = /(getMainComponentName\(\): String = )"[^"]*"/;
    mod.modResults.contents = rename(mod.modResults.contents, place, `"${name}"`, 'MainActivity');
    return mod;
  });
  return withAppDelegate(withAndroid, (mod) => {
    // Expo's scene delegate starts the component, and gets its name from here.
    const place = /(class AppDelegate: .*\bExpoReactNativeFactoryProvider \{\n)/;
    const named = `  var reactNativeFactoryModuleName: String { "${name}" }\n`;
    mod.modResults.contents = rename(mod.modResults.contents, place, named, 'AppDelegate');
    return mod;
  });
};

module.exports = { withRootComponentName };
