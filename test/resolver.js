const fs = require('fs');
const path = require('path');

const platformRoom = path.join(__dirname, '..', 'src', 'platform') + path.sep;

/** Libraries that would use Node's own sockets. Tests replace only the browser's `WebSocket`. */
const browserForms = { 'isomorphic-ws': 'isomorphic-ws/browser.js' };

/**
 * Tests run the platform modules in their browser form, the one that needs no phone. Whoever names a file
 * with its ending (`./push.ts`) gets that very file: so the phones' form is tested.
 */
module.exports = function resolve(request, options) {
  const found = options.defaultResolver(browserForms[request] ?? request, options);
  if (!found.startsWith(platformRoom) || /\.tsx?$/.test(request)) return found;
  const web = found.replace(/\.(tsx?)$/, '.web.$1');
  return fs.existsSync(web) ? web : found;
};

// Of all files that the test processes load, only this one sees the real `process`. A large process that shuts down
// normally takes longer than Jest waits, so it exits at once.
if (process.send) process.once('beforeExit', () => process.exit());
