import type { PushMessage, PushOptions, PushService } from './push.types';
import { random } from './random';
import { sandboxOrigin } from './sandboxAddress';
import { storage } from './storage';

export interface SentPush {
  data: Record<string, unknown>;
  /** The text that a phone would show. */
  message?: string;
  /** Seen while the app is in use, tapped from outside, or tapped while the app was closed. */
  arrives?: 'foreground' | 'tapped' | 'launch';
  /** The device it is meant for; this one when absent. */
  token?: string;
}

const TOKEN = 'playedPushToken';
const LAUNCH = 'playedPushLaunch';
const hasPage = typeof document !== 'undefined';

let options: PushOptions | undefined;
let launch: PushMessage | null = null;
let isLaunchDelivered = false;

/** What a test can look at: the number on the icon, and the messages whose end the app has reported. */
export const pushRecord = { badgeCount: 0, finished: [] as string[] };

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

function startWith(sent: SentPush) {
  launch = messageOf(sent);
  isLaunchDelivered = false;
}

/** Plays the push service. Answers false for a device whose token is not, or no longer, registered. */
export function sendPush(sent: SentPush): boolean {
  const token = storage.get(TOKEN);
  if (!token || (sent.token && sent.token !== token)) return false;
  if (sent.arrives !== 'launch') options?.onNotification(messageOf(sent));
  else if (hasPage) {
    sessionStorage.setItem(LAUNCH, JSON.stringify(sent));
    window.location.reload();
  } else startWith(sent);
  return true;
}

if (hasPage) {
  const kept = sessionStorage.getItem(LAUNCH);
  sessionStorage.removeItem(LAUNCH);
  if (kept) startWith(JSON.parse(kept) as SentPush);

  // The sandbox's page, or a journey, sends `{ push: … }` to the window in which the app runs.
  window.addEventListener('message', ({ origin, data }: MessageEvent<{ push?: SentPush } | null>) => {
    if (data?.push && [sandboxOrigin, window.location.origin].includes(origin)) sendPush(data.push);
  });
}

function register({ onRegister }: PushOptions) {
  const token = storage.get(TOKEN) ?? random.uuid();
  storage.set(TOKEN, token);
  onRegister({ token });
}

export const push: PushService = {
  configure(next) {
    options = next;
    // Later, as on a phone: the caller has not finished its own start yet.
    Promise.resolve(next).then(register).catch(next.onRegistrationError);
    if (!launch || isLaunchDelivered) return;
    isLaunchDelivered = true;
    next.onNotification(launch);
  },
  getInitialNotification: async () => launch,
  async setBadgeCount(count) {
    pushRecord.badgeCount = count;
  },
  async deleteToken() {
    storage.delete(TOKEN);
  },
};
