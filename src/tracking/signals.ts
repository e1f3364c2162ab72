import { http } from '@/api/http';
import { config } from '@/app/config';
import { getItem, setItem, STORAGE_KEYS } from '@/app/storage';
import { random } from '@/platform/random';

export const SignalType = {
  appLaunch: 'appLaunch',
  ipInfo: 'ipInfo',
  impression: 'impression',
  swipeFeedReviewImage: 'swipeFeedReviewImage',
  pressFeedReviewSeeMore: 'pressFeedReviewSeeMore',
  pageView: 'pageView',
} as const;

export type SignalType = keyof typeof SignalType;

/** One small record of behaviour. */
interface Signal {
  userId: string | null;
  /** The same for everybody who uses this installation, until a log-out. */
  uniqueId: string;
  signal: SignalType;
  timestamp: number;
  data?: object;
}

let uniqueId: string | null = null;
let userId: string | null = null;

export const getIdentifiers = () => ({ userId, uniqueId });

/** Begins a new anonymous identity. */
export async function resetUniqueId(): Promise<void> {
  const id = random.uuid();
  await setItem(STORAGE_KEYS.signals.uniqueId, id);
  uniqueId = id;
}

async function readUniqueId(): Promise<void> {
  const stored = await getItem(STORAGE_KEYS.signals.uniqueId);
  if (stored) uniqueId = stored;
  else await resetUniqueId();
}

let reading: Promise<void> | undefined;

/** Several ask at the start, and a new installation gets one identity for all of them. */
const initializeUniqueId = (): Promise<void> =>
  (reading ??= readUniqueId().finally(() => {
    reading = undefined;
  }));

/** Follows the log-in: the viewer's id is stored with their record and removed at log-out. */
export async function initializeUserId(): Promise<void> {
  userId = (await getItem(STORAGE_KEYS.viewerId)) || null;
}

export async function initializeSignals(): Promise<void> {
  await Promise.all([initializeUniqueId(), initializeUserId()]);
}

/** Requests hold up a list that is being moved: signals wait until there was no new one for so long. */
const REST = 1000;
/** And go out one after the other, with time to draw between them. */
const PACE = 100;

const waiting: Signal[] = [];
let timer: ReturnType<typeof setTimeout>;

async function post(signal: Signal): Promise<void> {
  await http.post(config.api.signals, signal, { outlivesSession: true });
}

function sendNext(): void {
  const signal = waiting.shift();
  if (!signal) return;
  post(signal).catch(() => {});
  timer = setTimeout(sendNext, PACE);
}

/** Sends at once what waits, for those who leave the app. */
export function sendSignals(): void {
  clearTimeout(timer);
  for (const signal of waiting.splice(0)) post(signal).catch(() => {});
}

/** Sends a signal soon and forgets it; without an identity yet there is none to send. */
export function processSignal(signal: SignalType, data?: object): void {
  if (!uniqueId) return;
  const record: Signal = { userId, uniqueId, signal, timestamp: Date.now() };
  if (signal !== SignalType.appLaunch) record.data = { ...data };
  waiting.push(record);
  clearTimeout(timer);
  timer = setTimeout(sendNext, REST);
}
