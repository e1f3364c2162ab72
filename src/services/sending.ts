import { currentSession, type Session } from '@/api/session/session';

type Running = Map<string, Promise<unknown>>;

/** What is being sent, by log-in: it ends with the log-out. */
const running = new WeakMap<Session, Running>();

const runningNow = (): Running => {
  const session = currentSession();
  const now: Running = running.get(session) ?? new Map<string, Promise<unknown>>();
  running.set(session, now);
  return now;
};

export const isBeingSent = (key: string): boolean => runningNow().has(key);

const listeners = new Set<() => void>();

/** Calls the listener whenever something has been sent, or could not be. */
export function onSent(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Runs one task at a time for each key. The next one waits. */
export async function runInTurn<Result>(key: string, send: () => Promise<Result>): Promise<Result> {
  const now = runningNow();
  const sending = now.get(key)?.then(send, send) ?? send();
  now.set(key, sending);
  try {
    return await sending;
  } finally {
    if (now.get(key) === sending) now.delete(key);
    // Only after the code that awaits this task has continued.
    setTimeout(() => listeners.forEach((tell) => tell()));
  }
}

/** Like `runInTurn`, but while a task with this key is running, its promise is returned instead. */
export const sendOnce = <Result>(key: string, send: () => Promise<Result>): Promise<Result> =>
  (runningNow().get(key) as Promise<Result> | undefined) ?? runInTurn(key, send);
