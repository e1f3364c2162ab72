import { config } from '@/app/config';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { createFlagClient } from '@/platform/flags';
import type { FlagClient, FlagContext } from '@/platform/flags.types';
import { countriesObj } from '@/state/countries';

const { build, version } = config.app;

/** All visitors with this build on this system share one flag user. */
export const loggedOutUserKey = `loggedOut_${build}_${device.os}`;

interface FlagUser {
  id?: string;
  countryCode?: string;
  language?: string;
}

const contextOf = ({ id = loggedOutUserKey, countryCode = '', language = 'en' }: FlagUser = {}): FlagContext => ({
  key: id,
  country: countriesObj[countryCode]?.name.toLowerCase(),
  custom: { appVersion: version, build, language },
});

let client: FlagClient | undefined;
let context = contextOf();

/** How long a failed configuration rests, in ms, before a flag read may start the next one. */
const pause = 30_000;

let attempt: Promise<void> | undefined;
let nextAttempt = 0;

/** However many flags are read at once, the client is configured once for all of them. */
function configure(flags: FlagClient): Promise<void> {
  attempt ??= flags.configure(config.keys.LAUNCHDARKLY_MOBILE_KEY, context).finally(() => {
    attempt = undefined;
    nextAttempt = Date.now() + pause;
  });
  return attempt;
}

/** Starts the client for a visitor. */
export async function initializeLaunchDarkly(): Promise<void> {
  if (client) return;
  try {
    client = createFlagClient();
    await configure(client);
  } catch (error) {
    const reason = error instanceof Error ? error.message : String(error);
    crashReports.captureMessage(`Failed to init LaunchDarkly: ${reason}`);
  }
}

/** Settles in any case: the flags are worth reading again even when the service did not answer in time. */
export async function changeLaunchDarklyUser(user: FlagUser): Promise<void> {
  if (!client) return;
  context = contextOf(user);
  await client.identify(context).catch(() => {});
}

async function isReady(flags: FlagClient): Promise<boolean> {
  try {
    return await flags.isInitialized();
  } catch {
    if (attempt || Date.now() >= nextAttempt) await configure(flags);
    return false;
  }
}

/** The flag's value for the current user; false whenever the service cannot tell. */
export async function fetchFlag(key: string, defaultValue = false): Promise<boolean> {
  try {
    return client !== undefined && (await isReady(client)) && (await client.boolVariation(key, defaultValue));
  } catch {
    return false;
  }
}

export async function closeLaunchDarkly(): Promise<void> {
  const closing = client;
  // A closed client answers nothing; the app's next start in this process makes a new one.
  client = undefined;
  await closing?.close();
}
