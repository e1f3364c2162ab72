const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const root = path.join(__dirname, '../..');
const defaults = getDefaultConfig(__dirname);

module.exports = {
  ...defaults,
  // The packages are those of the app around it.
  watchFolders: [path.join(root, 'node_modules')],
};
