import react from 'eslint-plugin-react';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

/** What each room may import from elsewhere in `src/`, as regular expressions behind "@/". */
const appBase = 'app/(?!start/)';
const middle = ['components/', 'tracking/', 'services/', 'state/', 'i18n/', 'navigation/(?!tree/)'];
const rooms = [
  { files: ['src/platform/**'], may: ['platform/', 'app/settings$'], mayUseTypes: true },
  { files: ['src/app/**'], except: ['src/app/start/**', 'src/app/index.ts'], may: [appBase, 'platform/', 'assets/'], mayUseTypes: true },
  {
    files: middle.map((room) => `src/${room.split('/')[0]}/**`),
    except: ['src/navigation/tree/**'],
    may: [appBase, 'platform/', 'assets/', ...middle],
  },
  {
    files: ['src/features/**'],
    may: [appBase, 'platform/', 'assets/', ...middle, 'features/[^/]+/public/'],
  },
];

/** In browsers the toolkit's own leaves the page below within reach of the keyboard. */
const toolkitModal = { name: 'react-native', importNames: ['Modal'], message: 'Import it from "@/platform/modal".' };

/** What only a phone or a vendor's service needs; the kits that draw are everybody's. */
const vendors = {
  regex:
    '^(expo-(?!linear-gradient$)|firebase|h3-js|stream-chat|@(datadog|launchdarkly|react-native-|sentry)|react-native-(compressor|image-crop|mmkv|moengage|permissions|webview))',
  message: 'This library belongs into src/platform/.',
};

const border = ({ files, except = [], may, mayUseTypes = false }) => ({
  files,
  ignores: [...except, '**/*.test.{ts,tsx}'],
  rules: {
    // A type makes nobody depend on a room, so types may cross the borders of the two lowest ones.
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        paths: files.includes('src/platform/**') ? [] : [toolkitModal],
        patterns: [
          {
            regex: `^@/(?!${may.join('|')})`,
            message: 'This room may not import that one (see ARCHITECTURE.md).',
            allowTypeImports: mayUseTypes,
          },
          ...(files.includes('src/platform/**') ? [] : [vendors]),
          { regex: '^@(sandbox|test)/', message: 'The app knows neither its sandbox nor its tests.' },
          {
            regex: '^(\\.\\./)+(app|navigation|services|state|i18n|components|tracking|features|platform|assets)/',
            message: 'Between rooms, import through "@/".',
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
  ...rooms.map(border),
);
