import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Zorvela',
  slug: 'zvlmobile',
  version: '1.0.0',
  orientation: 'portrait',
  ios: { bundleIdentifier: 'com.zvlmobile', buildNumber: '1' },
  android: { package: 'com.zvlmobile', versionCode: 1 },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};

export default config;
