const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

/**
 * Puts the name where the template says "main", and refuses a template in which it cannot find that.
 * @param {string} source @param {RegExp} place @param {string} name @param {string} file
 */
function rename(source, place, name, file) {
  if (!place.test(source)) throw new Error(`${file} does not name the root component where expected (${place})`);
  return source.replace(place, `$1"${name}"`);
}

/**
 * The name under which the native projects look for the app's root component.
 * @type {import('expo/config-plugins').ConfigPlugin<string>}
 */
const withRootComponentName = (config, name) => {
  const withAndroid = withMainActivity(config, (mod) => {
    const place = /(getMainComponentName\(\): String = )"[^"]*"/;
    mod.modResults.contents = rename(mod.modResults.contents, place, name, 'MainActivity');
    return mod;
  });
  return withAppDelegate(withAndroid, (mod) => {
    const place = /(withModuleName: )"[^"]*"/;
    mod.modResults.contents = rename(mod.modResults.contents, place, name, 'AppDelegate');
    return mod;
  });
};

module.exports = { withRootComponentName };
