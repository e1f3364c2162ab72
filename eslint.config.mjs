import react from 'eslint-plugin-react';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

/** The layers of `src/` (see ARCHITECTURE.md). Each imports only from itself and those before it; types may cross. */
const order = [
  'platform',
  'app',
  'api',
  'state',
  'i18n',
  'tracking',
  'navigation',
  'components',
  'services',
  'features',
];

/** These put the app together, and may import anything. */
const top = ['src/app/start/**', 'src/app/index.ts', 'src/navigation/tree/**'];

/** The parts of these layers that others may import, as regular expressions for what follows "@/". */
const folder = { app: 'app/(?!start/)', navigation: 'navigation/(?!tree/)', features: 'features/[^/]+/public/' };
const layers = order.map((layer, index) => ({
  layer,
  allowed: ['assets/', ...order.slice(0, index + 1).map((name) => folder[name] ?? `${name}/`)],
}));

/** In browsers, React Native's own modal lets the keyboard reach the page below. */
const reactNativeModal = {
  name: 'react-native',
  importNames: ['Modal'],
  message: 'Import it from "@/platform/modal".',
};

/** Libraries for phones and for vendors' services. Libraries that only draw may be used everywhere. */
const vendors = {
  regex:
    '^(expo-(?!linear-gradient$)|algoliasearch|firebase|h3-js|stream-chat|@(datadog|launchdarkly|react-native-|sentry|stripe)|react-native-(compressor|image-crop|maps|mmkv|moengage|permissions|webview))',
  message: 'Import this library only in src/platform/.',
};

/** On phones, a library replaces `URL` with an older one while the app runs, which lacks `canParse`. */
const canParse = { object: 'URL', property: 'canParse', message: 'Use `parseAddress`.' };

const theOnly = (object) => ({ object, property: 'only', message: 'It leaves the other tests out.' });

/** What the files of a layer may import and use. */
const rulesFor = ({ layer, allowed }) => ({
  files: [`src/${layer}/**`],
  ignores: [...top, '**/*.test.{ts,tsx}'],
  rules: {
    'no-restricted-properties': layer === 'platform' ? 'off' : ['error', canParse],
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        paths: layer === 'platform' ? [] : [reactNativeModal],
        patterns: [
          {
            regex: `^@/(?!${allowed.join('|')})`,
            message: 'This layer may not import that one (see ARCHITECTURE.md).',
            allowTypeImports: layer !== 'features',
          },
          ...(layer === 'platform' ? [] : [vendors]),
          { regex: '^@(sandbox|test)/', message: 'The app must not import its sandbox or its tests.' },
          {
            regex: `^(\\.\\./)+(${[...order, 'assets'].join('|')})/`,
            message: 'Import from another layer through "@/".',
          },
        ],
      },
    ],
  },
});

export default tseslint.config(
  { ignores: ['node_modules/', 'dist/', 'android/', 'ios/', '.expo/', 'public/'] },
  ...tseslint.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { react, 'react-hooks': reactHooks },
    settings: { react: { version: 'detect' } },
    rules: {
      ...reactHooks.configs.recommended.rules,
      'react/jsx-key': 'error',
      'react/no-unstable-nested-components': 'error',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      'no-console': 'error',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    files: ['**/*.{js,mjs}', 'scripts/**', 'sandbox/**', 'e2e/**', 'plugins/**'],
    rules: { 'no-console': 'off', '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    files: ['**/*.test.{ts,tsx}'],
    rules: { 'no-restricted-properties': ['error', ...['test', 'it', 'describe'].map(theOnly)] },
  },
  ...layers.map(rulesFor),
);
