import { currentSession, type Session } from '@/api/session/session';

type Running = Map<string, Promise<unknown>>;

/** What is being sent, by the log-in with which it ends. */
const running = new WeakMap<Session, Running>();

const runningNow = (): Running => {
  const session = currentSession();
  const now: Running = running.get(session) ?? new Map<string, Promise<unknown>>();
  running.set(session, now);
  return now;
};

export const isBeingSent = (key: string): boolean => runningNow().has(key);

const listeners = new Set<() => void>();

/** Tells whenever something has been sent, or could not be. */
export function onSent(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Does one thing at a time with what the key names. */
export async function whileSending<Result>(key: string, send: () => Promise<Result>): Promise<Result> {
  const now = runningNow();
  const sending = now.get(key)?.then(send, send) ?? send();
  now.set(key, sending);
  try {
    return await sending;
  } finally {
    if (now.get(key) === sending) now.delete(key);
    // Whoever has sent it hears of it first.
    setTimeout(() => listeners.forEach((tell) => tell()));
  }
}

/** Whoever asks for the same again while it is being done hears what becomes of it, and nothing is done twice. */
export const sendOnce = <Result>(key: string, send: () => Promise<Result>): Promise<Result> =>
  (runningNow().get(key) as Promise<Result> | undefined) ?? whileSending(key, send);
