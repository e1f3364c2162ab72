const preset = require('jest-expo/jest-preset');

const [transformer, options] = preset.transform['\\.[jt]sx?$'];

/** Tests use the React Compiler, as builds do: components that read mutated objects while rendering fail here, too. */
const compiled = [transformer, { ...options, caller: { ...options.caller, supportsReactCompiler: true } }];

const transformed = [
  '((jest-)?react-native|@react-native(-community)?)',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@react-navigation/.*',
  'standard-navigation',
  '@sentry/react-native',
  '@shopify/flash-list',
  '@launchdarkly/.*',
  '@datadog/.*',
  'algoliasearch',
  '@algolia/.*',
  'react-redux',
  '@reduxjs/toolkit',
  'immer',
  'firebase',
  '@firebase/.*',
  'hono',
  'isomorphic-ws',
  'dinero.js',
];

/** @type {import('jest').Config} */
module.exports = {
  ...preset,
  setupFiles: [
    ...preset.setupFiles,
    'react-native-gesture-handler/jestSetup',
    '@shopify/flash-list/jestSetup',
    '<rootDir>/test/setup.ts',
  ],
  setupFilesAfterEnv: ['<rootDir>/test/setupAfterEnv.ts'],
  transform: { ...preset.transform, '\\.[jt]sx?$': compiled, '\\.mjs$': compiled },
  resolver: '<rootDir>/test/resolver.js',
  // The first test of a file may have to wait until the whole app has been compiled.
  testTimeout: 120_000,
  testMatch: ['<rootDir>/{src,sandbox,test,scripts}/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [`/node_modules/(?!(.pnpm/)?(${transformed.join('|')}))`],
};
