const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

/**
 * Replaces the match of a pattern by its first group and the code with the name. Throws if there is no match.
 * @param {string} source @param {RegExp} pattern @param {string} code @param {string} file
 */
function insertName(source, pattern, code, file) {
  if (source.includes(code)) return source;
  if (!pattern.test(source)) throw new Error(`${file} does not name the root component where expected (${pattern})`);
  return source.replace(pattern, `$1${code}`);
}

/**
 * Sets the name under which the native projects look for the app's root component.
 * @type {import('expo/config-plugins').ConfigPlugin<string>}
 */
const withRootComponentName = (config, name) => {
  const withAndroid = withMainActivity(config, (mod) => {
    const pattern = /(getMainComponentName\(\): String = )"[^"]*"/;
    mod.modResults.contents = insertName(mod.modResults.contents, pattern, `"${name}"`, 'MainActivity');
    return mod;
  });
  return withAppDelegate(withAndroid, (mod) => {
    // Expo's scene delegate starts the component, and gets its name from here.
    const pattern = /(class AppDelegate: .*\bExpoReactNativeFactoryProvider \{\n)/;
    const code = `  var reactNativeFactoryModuleName: String { "${name}" }\n`;
    mod.modResults.contents = insertName(mod.modResults.contents, pattern, code, 'AppDelegate');
    return mod;
  });
};

module.exports = { withRootComponentName };
