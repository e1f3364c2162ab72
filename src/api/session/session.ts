/**
 * A session ends with the log-out, and the next one begins at once. Whatever belongs to it (requests under way, planned
 * retries, late answers) ends with it, so that nothing of the former member reaches the next one.
 */
export class Session {
  private readonly controller = new AbortController();

  /** A new token under way, for which the requests of this session wait. */
  renewal?: Promise<boolean>;

  /** While this is pending, no refused request logs the member out. */
  logOutDelay?: Promise<unknown>;

  get signal(): AbortSignal {
    return this.controller.signal;
  }

  get isOver(): boolean {
    return this.signal.aborted;
  }

  /**
   * Keeps refused requests from logging the member out until a change has ended that may invalidate their token, such
   * as a new password. The change's own requests need a `bearer`: without one, a refused request would wait for the
   * change, and the change for the request.
   */
  async delayLogOut<Result>(change: Promise<Result>): Promise<Result> {
    this.logOutDelay = change;
    try {
      return await change;
    } finally {
      if (this.logOutDelay === change) this.logOutDelay = undefined;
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
 * Passes an answer on, unless the member has logged out meanwhile: then the promise stays pending. For what the log-out
 * does not end by itself: calls to other services, and requests with a `bearer`.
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
