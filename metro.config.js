const { getDefaultConfig } = require('expo/metro-config');

const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));

const defaults = getDefaultConfig(__dirname);

// Otherwise a module would run what it imports by default as soon as it is itself needed.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = 'false';

module.exports = {
  ...defaults,
  transformer: {
    ...defaults.transformer,
    // A module runs when it is first needed, not when the app starts.
    getTransformOptions: async () => ({ transform: { inlineRequires: true } }),
  },
  // A build carries its settings in the compiled code, so code compiled under others must not be taken from the cache.
  cacheVersion: JSON.stringify(settings.sort()),
};
