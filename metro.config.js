const { getDefaultConfig } = require('expo/metro-config');

const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));

module.exports = {
  ...getDefaultConfig(__dirname),
  // A build carries its settings in the compiled code, so code compiled under others must not be taken from the cache.
  cacheVersion: JSON.stringify(settings.sort()),
};
