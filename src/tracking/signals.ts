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

/** Callers that ask at the same time share one reading, so that a new installation gets only one identity. */
const initializeUniqueId = (): Promise<void> =>
  (reading ??= readUniqueId().finally(() => {
    reading = undefined;
  }));

/** Reads whose signals these are: the viewer's id is stored with their record, and removed at log-out. */
export async function initializeUserId(): Promise<void> {
  userId = (await getItem(STORAGE_KEYS.viewerId)) || null;
}

/** Reads the ids that every signal contains. Before that, no signals are sent. */
export async function initializeSignals(): Promise<void> {
  await Promise.all([initializeUniqueId(), initializeUserId()]);
}

async function post(signal: Signal): Promise<void> {
  await http.post(config.api.signals, signal, { outlivesSession: true });
}

/** Sends a signal without waiting for the answer. Without an identity, nothing is sent. */
export function processSignal(signal: SignalType, data?: object): void {
  if (!uniqueId) return;
  const record: Signal = { userId, uniqueId, signal, timestamp: Date.now() };
  if (signal !== SignalType.appLaunch) record.data = { ...data };
  post(record).catch(() => {});
}
