const fs = require('fs');
const path = require('path');

const platformRoom = path.join(__dirname, '..', 'src', 'platform') + path.sep;

/** Libraries that would take Node's sockets in Node; tests play the browser's. */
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

// Of what the test processes load, this alone sees the process itself. A large one that takes itself apart needs longer than
// it is given to end; one that just leaves does not.
if (process.send) process.once('beforeExit', () => process.exit());
