const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

/**
 * Puts the name behind the first part of the place, and refuses a template that has no such place.
 * @param {string} source @param {RegExp} place @param {string} named @param {string} file
 */
function rename(source, place, named, file) {
  if (source.includes(named)) return source;
  if (!place.test(source)) throw new Error(`${file} does not name the root component where expected (${place})`);
  return source.replace(place, `$1${named}`);
}

/**
 * The name under which the native projects look for the app's root component.
 * @type {import('expo/config-plugins').ConfigPlugin<string>}
 */
const withRootComponentName = (config, name) => {
  const withAndroid = withMainActivity(config, (mod) => {
    const place = /(getMainComponentName\(\): String = )"[^"]*"/;
    mod.modResults.contents = rename(mod.modResults.contents, place, `"${name}"`, 'MainActivity');
    return mod;
  });
  return withAppDelegate(withAndroid, (mod) => {
    // The toolkit's scene delegate starts the component, and asks here for its name.
    const place = /(class AppDelegate: .*\bExpoReactNativeFactoryProvider \{\n)/;
    const named = `  var reactNativeFactoryModuleName: String { "${name}" }\n`;
    mod.modResults.contents = rename(mod.modResults.contents, place, named, 'AppDelegate');
    return mod;
  });
};

module.exports = { withRootComponentName };
