import { config } from '@/app/config';
import { getItem, setItem } from '@/app/storage';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { createFlagClient } from '@/platform/flags';
import type { FlagClient, FlagContext } from '@/platform/flags.types';
import { now } from '@/platform/now';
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

/** If the client could not be configured, no flag that is read within this time (in ms) starts another attempt. */
const pauseBeforeRetry = 30_000;

let configuring: Promise<void> | undefined;
let nextAttempt = 0;

/** However many flags are read at once, the client is configured once for all of them. */
function configure(flags: FlagClient): Promise<void> {
  configuring ??= flags.configure(config.keys.LAUNCHDARKLY_MOBILE_KEY, context).finally(() => {
    configuring = undefined;
    nextAttempt = now() + pauseBeforeRetry;
  });
  return configuring;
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

/** Never rejects, so that callers go on to read the flags even if the service did not answer in time. */
export async function changeLaunchDarklyUser(user: FlagUser): Promise<void> {
  if (!client) return;
  context = contextOf(user);
  await client.identify(context).catch(() => {});
}

/** A client that has failed rejects. It is then configured again. */
async function isReady(flags: FlagClient): Promise<boolean> {
  try {
    return await flags.isInitialized();
  } catch {
    if (configuring || now() >= nextAttempt) await configure(flags);
    return false;
  }
}

/** The flag's value for the current user; undefined if the service cannot tell. */
async function readFlag(key: string, defaultValue: boolean): Promise<boolean | undefined> {
  try {
    return client && (await isReady(client)) ? await client.boolVariation(key, defaultValue) : undefined;
  } catch {
    return undefined;
  }
}

/** The flag's value for the current user; false if the service cannot tell. */
export const fetchFlag = async (key: string, defaultValue = false): Promise<boolean> =>
  (await readFlag(key, defaultValue)) ?? false;

/**
 * Stores which feed the user gets, for the next time it is shown. The old value stays until the service has answered
 * for this user. While a member's record is still loading, the flags are those of a visitor, and are not stored.
 */
export async function storeFeedFlag(viewerId?: string): Promise<void> {
  if (!viewerId && (await getItem('viewer'))) return;
  const isPersonalised = await readFlag('personalised-feed', false);
  if (isPersonalised !== undefined) await setItem('flag-personalised-feed', isPersonalised);
}

export async function closeLaunchDarkly(): Promise<void> {
  const closing = client;
  // A closed client answers nothing; the app's next start in this process makes a new one.
  client = undefined;
  await closing?.close();
}
