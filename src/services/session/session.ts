/**
 * One log-in, from its start to the log-out. Whatever belongs to it (requests under way, planned
 * retries, late answers) ends with it, so that nothing of the former member reaches the next one.
 */
export interface Session {
  readonly signal: AbortSignal;
  readonly isOver: boolean;
}

let controller = new AbortController();
let session = sessionOf(controller);

function sessionOf({ signal }: AbortController): Session {
  return {
    signal,
    get isOver() {
      return signal.aborted;
    },
  };
}

export const currentSession = (): Session => session;

export function endSession(): void {
  const ended = controller;
  controller = new AbortController();
  session = sessionOf(controller);
  ended.abort();
}

/** A timer that the log-out clears. */
export function sessionTimeout(action: () => void, delay: number): () => void {
  const { signal } = session;
  const stop = () => {
    clearTimeout(timer);
    signal.removeEventListener('abort', stop);
  };
  const timer = setTimeout(() => {
    stop();
    action();
  }, delay);
  signal.addEventListener('abort', stop);
  return stop;
}
