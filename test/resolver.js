const fs = require('fs');
const path = require('path');

const platformFolder = path.join(__dirname, '..', 'src', 'platform') + path.sep;

/** Libraries that would use Node's own sockets. Tests replace only the browser's `WebSocket`. */
const browserVersions = { 'isomorphic-ws': 'isomorphic-ws/browser.js' };

/**
 * Tests run the browser version of the platform modules, since that needs no phone. An import with the extension
 * (`./push.ts`) gets exactly that file, so that the phone version can be tested.
 */
module.exports = function resolve(request, options) {
  const found = options.defaultResolver(browserVersions[request] ?? request, options);
  if (!found.startsWith(platformFolder) || /\.tsx?$/.test(request)) return found;
  const web = found.replace(/\.(tsx?)$/, '.web.$1');
  return fs.existsSync(web) ? web : found;
};

// Of all files that the test processes load, only this one sees the real `process`. A large process that shuts down
// normally takes longer than Jest waits, so it exits at once.
if (process.send) process.once('beforeExit', () => process.exit());
