import { currentSession, type Session } from '@/api/session/session';

/*
 * Several parts of the app may send the same thing: a second press, a form that was reopened, and the app itself in the
 * background. This file knows what is being sent. So everything is sent once, and changes are sent in the right order.
 */

type Tasks = Map<string, Promise<unknown>>;

/** What is being sent in each session. A log-out ends it. */
const running = new WeakMap<Session, Tasks>();

const runningTasks = (): Tasks => {
  const session = currentSession();
  const tasks: Tasks = running.get(session) ?? new Map();
  running.set(session, tasks);
  return tasks;
};

export const isBeingSent = (key: string): boolean => runningTasks().has(key);

const listeners = new Set<() => void>();

/** Calls the listener whenever something has been sent, or could not be. */
export function onSent(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Runs one task at a time for each key. The next one waits. */
export async function runInTurn<Result>(key: string, send: () => Promise<Result>): Promise<Result> {
  const tasks = runningTasks();
  const sending = tasks.get(key)?.then(send, send) ?? send();
  tasks.set(key, sending);
  try {
    return await sending;
  } finally {
    if (tasks.get(key) === sending) tasks.delete(key);
    // Later, so that the code that awaits this task continues first.
    setTimeout(() => listeners.forEach((tell) => tell()));
  }
}

/** If a task with this key is running, returns its promise. Otherwise runs the given task. */
export const sendOnce = <Result>(key: string, send: () => Promise<Result>): Promise<Result> =>
  (runningTasks().get(key) as Promise<Result> | undefined) ?? runInTurn(key, send);
