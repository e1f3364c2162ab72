const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const { forgottenSettings } = require('./scripts/forgottenSettings');

const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));

const defaults = getDefaultConfig(__dirname);

// Otherwise a module would run what it imports by default as soon as it is itself needed.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = 'false';

/** For `export *` the bundler would add a second copy of each, meant for older module systems. */
const libraries = new Set(['@reduxjs/toolkit', 'immer', 'redux', 'reselect']);

/** The control kit looks for a set of 7,000 icons, under several names. The few that it shows are among the app's. */
const kitIcons = /^(@expo|react-native)[/-]vector-icons\/MaterialCommunityIcons$/;
const fewIcons = path.join(__dirname, 'src/components/icons/CommunityIcon.tsx');

/** A finished app for phones is for people, unless it is only played on this machine, or made to be measured. */
const isForPeople = (entry, { dev, platform }) =>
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
      const forgotten = isForPeople(entry, build) ? forgottenSettings(process.env) : [];
      if (forgotten.length) throw new Error(`The README tells what a build for people needs:\n${forgotten.join('\n')}`);
      // A module runs when it is first needed, not when the app starts.
      return { transform: { inlineRequires: true } };
    },
  },
  // A build carries its settings in the compiled code, so code compiled under others must not be taken from the cache.
  cacheVersion: JSON.stringify(settings.sort()),
};
