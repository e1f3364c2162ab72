/*
 * Fetches a user's flags from the sandbox and answers questions about them from the last answer it
 * kept. `configure` and `identify` both go through `load`, which sets the state of the client,
 * while `isInitialized` and `boolVariation` only read it. The recorder and `isReady` belong to the
 * module, so all clients share them.
 */
import type { FlagClient, FlagContext } from './flags.types';
import { createRecorder } from './browser/recorder';
import { sandboxOrigin } from './sandboxAddress';

export const flagRecorder = createRecorder();
const { record } = flagRecorder;

let isReady = true;

/** With `false`, clients behave as if the service had not answered yet. */
export const setFlagsReady = (ready: boolean): void => {
  isReady = ready;
};

async function fetchFlags({ key }: FlagContext): Promise<Record<string, boolean>> {
  const response = await fetch(`${sandboxOrigin}/flags?key=${encodeURIComponent(key)}`);
  if (!response.ok) throw new Error(`The flags answered with ${response.status}`);
  return response.json();
}

export function createFlagClient(): FlagClient {
  let flags: Record<string, boolean> | undefined;
  let failure: unknown;
  let user: FlagContext | undefined;

  const load = async (context: FlagContext) => {
    // Another user's flags go at once, so defaults count until the answer arrives. The same user
    // keeps the old ones meanwhile.
    if (user?.key !== context.key) flags = undefined;
    user = context;
    failure = undefined;
    try {
      const answer = await fetchFlags(context);
      // The user may have changed meanwhile.
      if (user === context) flags = answer;
    } catch (error) {
      failure = error;
      throw error;
    }
  };

  return {
    async configure(mobileKey, context) {
      record('configure', mobileKey, context);
      await load(context);
    },
    async identify(context) {
      record('identify', context);
      await load(context);
    },
    async isInitialized() {
      record('isInitialized');
      // A failure comes first, even when flags from an earlier answer are still kept.
      if (failure) throw failure;
      return isReady && flags !== undefined;
    },
    async boolVariation(key, defaultValue) {
      record('boolVariation', key, defaultValue);
      // A flag that is `false` stays `false`: only a missing one gets the default.
      return flags?.[key] ?? defaultValue;
    },
    close: async () => record('close'),
  };
}
