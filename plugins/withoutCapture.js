const { readFileSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const library = 'react-native-webview';
const file = path.join(
  path.dirname(require.resolve(`${library}/package.json`)),
  'android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
);

/** The library's method for permission requests. The patch denies them all, and moves its code to an unused method. */
const original = 'public void onPermissionRequest(final PermissionRequest request) {';
const patched = `${original}
        request.deny();
    }

    private void askForPermissions(final PermissionRequest request) {`;

/** @param {string} source */
function patch(source) {
  if (source.includes(patched)) return source;
  if (!source.includes(original))
    throw new Error(`${library} does not handle permission requests where expected (${file})`);
  return source.replace(original, patched);
}

/** Patches the installed library, unless that has been done already. */
function patchLibrary() {
  const source = readFileSync(file, 'utf8');
  if (patch(source) !== source) writeFileSync(file, patch(source));
}

const buildStep = `
// Keeps camera and microphone from web pages. In every build, since the library may have been reinstalled.
providers.exec {
  workingDir(rootDir)
  commandLine("node", "../plugins/withoutCapture.js")
}.standardOutput.asText.get()
`;

/**
 * On Android, `react-native-webview` gives every page the camera and the microphone as soon as the app itself may use
 * them, and has no option against that. So each native build patches the library.
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withoutCapture = (config) => {
  const { withProjectBuildGradle } = require('expo/config-plugins');
  return withProjectBuildGradle(config, (mod) => {
    // Only to throw here, and not later in the build, if the library has changed.
    patch(readFileSync(file, 'utf8'));
    if (!mod.modResults.contents.includes(buildStep)) mod.modResults.contents += buildStep;
    return mod;
  });
};

if (require.main === module) patchLibrary();

module.exports = { withoutCapture };
