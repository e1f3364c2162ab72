import { AutoEnvAttributes, ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk';

import type { FlagClient, FlagContext } from './flags.types';
import { storage } from './storage';

/** Where the last known flags are kept, for starts without a network. */
const flagStorage = {
  async get(key: string) {
    try {
      return storage.get(key) ?? null;
    } catch {
      // The library counts on a store that never throws.
      return null;
    }
  },
  set: async (key: string, value: string) => storage.set(key, value),
  clear: async (key: string) => storage.delete(key),
};

const options = {
  storage: flagStorage,
  // Flags are read when a screen shows, so nobody needs a stream of their changes. With one, the library goes
  // offline whenever the app is not in front, be it only below the system's question for a permission, and then
  // takes having no flags for the service's answer.
  initialConnectionMode: 'polling',
  automaticBackgroundHandling: false,
} as const;

export function createFlagClient(): FlagClient {
  let mobileKey = '';
  let client: ReactNativeLDClient | undefined;
  let failure: unknown;

  /**
   * Every user gets a client of their own: a shared one keeps the former user's flags until the service answers
   * for the next, and asks for nobody else before it has answered.
   */
  const ask = async (context: FlagContext) => {
    void client?.close();
    const asked = new ReactNativeLDClient(mobileKey, AutoEnvAttributes.Disabled, options);
    client = asked;
    failure = undefined;
    try {
      await asked.identify(context, { waitForNetworkResults: true });
    } catch (error) {
      if (client === asked) failure = error;
      throw error;
    }
  };

  return {
    configure(key, context) {
      mobileKey = key;
      return ask(context);
    },
    identify: ask,
    async isInitialized() {
      // Until the service answers, what it last said of this user counts.
      if (client && Object.keys(client.allFlags()).length > 0) return true;
      if (failure) throw failure;
      return false;
    },
    boolVariation: async (key, defaultValue) => client?.boolVariation(key, defaultValue) ?? defaultValue,
    async close() {
      await client?.close();
    },
  };
}
