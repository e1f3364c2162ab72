/**
 * The time from one log-out to the next. The requests, planned retries and late answers of a session end with it, so
 * that nothing of the former member reaches the next one.
 */
export class Session {
  private readonly controller = new AbortController();

  /** Pending while a new token is fetched. The requests of this session wait for it. */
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
   * For a change that may make the member's token invalid, such as a new password: until it has ended, no refused
   * request logs them out. The change's own requests need a `bearer`. Without one, a refused request would wait for the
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
