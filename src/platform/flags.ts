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
  // Flags are read when a screen opens, so nobody needs a stream of their changes. When streaming, the library goes
  // offline as soon as the app is not active, even below a permission dialog. It then acts as if the service had
  // answered without any flags.
  initialConnectionMode: 'polling',
  automaticBackgroundHandling: false,
} as const;

export function createFlagClient(): FlagClient {
  let mobileKey = '';
  let client: ReactNativeLDClient | undefined;
  let failure: unknown;

  /**
   * Creates a new client for every user. A shared one would keep the former user's flags until the service answers for
   * the next, and could not ask for anybody else before that.
   */
  const connect = async (context: FlagContext) => {
    void client?.close();
    const created = new ReactNativeLDClient(mobileKey, AutoEnvAttributes.Disabled, options);
    client = created;
    failure = undefined;
    try {
      await created.identify(context, { waitForNetworkResults: true });
    } catch (error) {
      if (client === created) failure = error;
      throw error;
    }
  };

  return {
    configure(key, context) {
      mobileKey = key;
      return connect(context);
    },
    identify: connect,
    async isInitialized() {
      // Until the service answers, the flags that were stored for this user count.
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
