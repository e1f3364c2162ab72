/**
 * One log-in, from its start to the log-out. Whatever belongs to it (requests under way, planned
 * retries, late answers) ends with it, so that nothing of the former member reaches the next one.
 */
export class Session {
  private readonly controller = new AbortController();

  /** A new token under way, for which the requests of this log-in wait. */
  renewal?: Promise<boolean>;

  /** Set while it is decided whether the member has to go. */
  refusal?: Promise<unknown>;

  get signal(): AbortSignal {
    return this.controller.signal;
  }

  get isOver(): boolean {
    return this.signal.aborted;
  }

  /**
   * For a change after which the server may refuse the log-in as it was. Nobody is sent away for that before the change
   * has ended, which knows better what becomes of the member. Its own requests say in whose name they are (`bearer`):
   * refused ones would wait for it, too.
   */
  async decide<Result>(change: Promise<Result>): Promise<Result> {
    this.refusal = change;
    try {
      return await change;
    } finally {
      if (this.refusal === change) this.refusal = undefined;
    }
  }

  end(): void {
    this.controller.abort();
  }
}

let session = new Session();

export const currentSession = (): Session => session;

export function endSession(): void {
  const ended = session;
  session = new Session();
  ended.end();
}

/**
 * For what does not end with the log-out by itself: questions to others than the API, and requests that say in whose name
 * they are. Nobody goes on with their answer in the next member's name.
 */
export function untilLogOut<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const { signal } = session;
  return new Promise((resolve, reject) => {
    answer.then(
      (heard) => !signal.aborted && resolve(heard),
      (error: unknown) => !signal.aborted && reject(error),
    );
  });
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
