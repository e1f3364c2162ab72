import { AutoEnvAttributes, ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk';

import type { FlagClient } from './flags.types';
import { storage } from './storage';

/** The library counts on a store that never throws. */
async function orNothing<Value>(access: () => Value): Promise<Value | null> {
  try {
    return access();
  } catch {
    return null;
  }
}

/** Where the last known flags are kept, for starts without a network. */
const flagStorage = {
  get: (key: string) => orNothing(() => storage.get(key) ?? null),
  set: async (key: string, value: string) => void (await orNothing(() => storage.set(key, value))),
  clear: async (key: string) => void (await orNothing(() => storage.delete(key))),
};

export function createFlagClient(): FlagClient {
  let client: ReactNativeLDClient | undefined;

  const started = () => {
    if (!client) throw new Error('The flag client has not been configured');
    return client;
  };

  return {
    async configure(mobileKey, context) {
      // A client whose first attempt was refused stays refused; a new one gets a new answer.
      void client?.close();
      client = new ReactNativeLDClient(mobileKey, AutoEnvAttributes.Disabled, { storage: flagStorage });
      await client.identify(context);
    },
    identify: async (context) => started().identify(context),
    async isInitialized() {
      const answer = await started().waitForInitialization({ timeout: 0 });
      if (answer.status === 'failed') throw answer.error;
      return answer.status === 'complete';
    },
    boolVariation: async (key, defaultValue) => started().boolVariation(key, defaultValue),
    async close() {
      await client?.close();
    },
  };
}
