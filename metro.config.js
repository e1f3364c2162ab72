const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const { forgottenSettings } = require('./scripts/forgottenSettings');

const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));

const defaults = getDefaultConfig(__dirname);

// With live bindings, a module would run its default imports as soon as it runs itself, in spite of `inlineRequires`.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = 'false';

/** Because of `export *`, Metro would bundle a second copy of these libraries, in the CommonJS format. */
const libraries = new Set(['@reduxjs/toolkit', 'immer', 'redux', 'reselect']);

/** `react-native-paper` imports 7,000 icons, under several names. The app's own set has the few that it shows. */
const kitIcons = /^(@expo|react-native)[/-]vector-icons\/MaterialCommunityIcons$/;
const fewIcons = path.join(__dirname, 'src/components/icons/CommunityIcon.tsx');

/**
 * Whether members will use this build. Those for `scripts/phones` and by `expo export` are only for tests and
 * measurements.
 */
const isForMembers = (entry, { dev, platform }) =>
  !dev && platform !== 'web' && !/scripts.phones/.test(entry) && !process.argv.includes('export');

module.exports = {
  ...defaults,
  resolver: {
    ...defaults.resolver,
    resolveRequest(context, name, platform) {
      return context.resolveRequest(
        libraries.has(name) ? { ...context, isESMImport: true } : context,
        kitIcons.test(name) ? fewIcons : name,
        platform,
      );
    },
  },
  transformer: {
    ...defaults.transformer,
    async getTransformOptions([entry], build) {
      const forgotten = isForMembers(entry, build) ? forgottenSettings(process.env) : [];
      if (forgotten.length)
        throw new Error(`The settings for a release are incomplete (see README.md):\n${forgotten.join('\n')}`);
      // A module runs when it is first needed, not when the app starts.
      return { transform: { inlineRequires: true } };
    },
  },
  // A build carries its settings in the compiled code, so code compiled under others must not be taken from the cache.
  cacheVersion: JSON.stringify(settings.sort()),
};
