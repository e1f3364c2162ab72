import { device } from './device';
import { clickCampaign } from './marketing.web';
import type { CampaignPairs } from './marketing.types';
import type { PushMessage, PushOptions, PushService } from './push.types';
import { random } from './random';
import { listenForPushes } from './browser/sandboxPushes';
import { storage } from './storage';

export interface SentPush {
  data: Record<string, unknown>;
  /** The text that a phone would show. */
  message?: string;
  /** Whether the message arrives while the app is in use, is tapped to return to the app, or is tapped to start it. */
  arrives?: 'foreground' | 'tapped' | 'launch';
  /** The token of the device that gets the message; by default, this one. */
  token?: string;
}

const TOKEN_KEY = 'playedPushToken';
/** An iPhone's token while it is unregistered: the next registration gets the same one. */
const UNREGISTERED_TOKEN_KEY = 'playedPushRestingToken';
const LAUNCH_KEY = 'playedPushLaunch';
const hasPage = typeof document !== 'undefined';

let options: PushOptions | undefined;
let launchMessage: PushMessage | null = null;
let isLaunchDelivered = false;

/** For tests: the number on the icon, the texts shown over the app, and the ids of messages that were finished. */
export const pushRecord = { badgeCount: 0, shown: [] as string[], finished: [] as string[] };

function messageOf({ data, message = '', arrives = 'foreground' }: SentPush): PushMessage {
  const id = random.uuid();
  const isTapped = arrives !== 'foreground';
  return {
    id,
    foreground: !isTapped,
    userInteraction: isTapped,
    selfHandled: String(data.selfHandled) === 'true',
    data,
    message,
    finish: () => void pushRecord.finished.push(id),
  };
}

/** On Android the marketing platform shows its messages by itself, and reports taps on them to the app. */
function deliver(message: PushMessage, { onNotification, isSeen }: PushOptions) {
  const { data, userInteraction } = message;
  if (!userInteraction && !isSeen(data)) pushRecord.shown.push(message.message);
  onNotification(message);
  if (device.os === 'android' && userInteraction && data.push_from === 'moengage')
    clickCampaign('push', data as CampaignPairs);
}

function setLaunchMessage(sent: SentPush) {
  launchMessage = messageOf(sent);
  isLaunchDelivered = false;
}

/** Stands in for the push service. Returns false for a device whose token is not, or no longer, registered. */
export function sendPush(sent: SentPush): boolean {
  const token = storage.get(TOKEN_KEY);
  if (!token || (sent.token && sent.token !== token)) return false;
  if (sent.arrives !== 'launch') {
    if (options) deliver(messageOf(sent), options);
  } else if (hasPage) {
    sessionStorage.setItem(LAUNCH_KEY, JSON.stringify(sent));
    window.location.reload();
  } else setLaunchMessage(sent);
  return true;
}

if (hasPage) {
  const stored = sessionStorage.getItem(LAUNCH_KEY);
  sessionStorage.removeItem(LAUNCH_KEY);
  if (stored) setLaunchMessage(JSON.parse(stored) as SentPush);
}

let connection: { token: string; hangUp(): void } | undefined;

/** Receives the messages that people send to this phone on the page `/sandbox`. */
function listen(token: string) {
  if (connection?.token === token) return;
  connection?.hangUp();
  const receive = (sent: string) => sendPush({ ...(JSON.parse(sent) as SentPush), token });
  connection = { token, hangUp: listenForPushes(token, receive) };
}

function register({ onRegister }: PushOptions) {
  const token = storage.get(TOKEN_KEY) ?? storage.get(UNREGISTERED_TOKEN_KEY) ?? random.uuid();
  storage.set(TOKEN_KEY, token);
  if (hasPage) listen(token);
  onRegister({ token });
}

export const push: PushService = {
  configure(next) {
    options = next;
    // Not at once, and phones do the same: the caller has not finished its own start yet.
    Promise.resolve(next).then(register).catch(next.onRegistrationError);
    if (!launchMessage || isLaunchDelivered) return;
    isLaunchDelivered = true;
    deliver(launchMessage, next);
  },
  getInitialNotification: async () => launchMessage,
  async setBadgeCount(count) {
    pushRecord.badgeCount = count;
  },
  clear: () => push.setBadgeCount(0),
  async deleteToken() {
    const token = storage.get(TOKEN_KEY);
    const isInvalid = device.os === 'android';
    if (isInvalid) storage.delete(UNREGISTERED_TOKEN_KEY);
    else if (token) storage.set(UNREGISTERED_TOKEN_KEY, token);
    storage.delete(TOKEN_KEY);
    connection?.hangUp();
    connection = undefined;
    return isInvalid;
  },
};
