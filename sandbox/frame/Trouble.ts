import type { RecordedRequest } from './readRequest';

export interface RefusalRule {
  method?: string;
  /** A part of the path, such as "v1/users/update/bio", or a pattern for it. */
  path: string | RegExp;
  /** The status of the refusal. With 0 there is no answer at all, without a status the usual one. */
  status?: number;
  body?: unknown;
  /** How many requests are refused. Without it, all of them. */
  times?: number;
  /** How many matching requests are let through first. */
  spare?: number;
  /** The request is carried out, and only its answer is lost. Clients that just try again do things twice. */
  isDone?: boolean;
  /**
   * How long the server is at work, in ms. If there is a `status`, the client gets it at once while the work goes on, as
   * when the connection breaks or a gateway times out.
   */
  takes?: number;
  /** The request is carried out at once, but its answer comes this much later, in ms, so that others can overtake it. */
  late?: number;
}

/** The error that a client gets when nobody answers. */
export class ConnectionLost extends TypeError {
  override message = 'fetch failed';
}

/** The answer to a refused request. Throws if there is to be none. */
export function refusalAnswer({ status = 0, body = { error: 'Refused on demand' } }: RefusalRule): Response {
  if (status === 0) throw new ConnectionLost();
  return Response.json(body, { status });
}

/** What can go wrong between a phone and its servers, on demand. */
export class Trouble {
  private isDown = false;
  /** Called when the sandbox goes offline, to end the open connections. */
  private readonly cuts = new Set<() => void>();
  delay = 0;
  /** How long reads do not show a change, in ms. */
  behind = 0;
  refusals: RefusalRule[] = [];

  get isOffline(): boolean {
    return this.isDown;
  }

  set isOffline(isDown: boolean) {
    this.isDown = isDown;
    if (isDown) for (const cut of this.cuts) cut();
  }

  /** Calls `cut` when the sandbox goes offline. The returned function cancels that. */
  onCut(cut: () => void): () => void {
    this.cuts.add(cut);
    return () => this.cuts.delete(cut);
  }

  end(): void {
    this.isOffline = false;
    this.delay = 0;
    this.behind = 0;
    this.refusals = [];
  }

  /** The rule that applies to this request, if any. Each call counts down the rule's `spare` or `times`. */
  ruleFor({ method, path }: RecordedRequest): RefusalRule | undefined {
    const rule = this.refusals.find(
      (one) =>
        (!one.method || one.method.toUpperCase() === method) &&
        (typeof one.path === 'string' ? path.includes(one.path.replace(/\/$/, '')) : one.path.test(path)),
    );
    if (rule?.spare) {
      rule.spare -= 1;
      return undefined;
    }
    if (rule?.times !== undefined) {
      rule.times -= 1;
      if (rule.times <= 0) this.refusals = this.refusals.filter((one) => one !== rule);
    }
    return rule;
  }

  /** Takes as long as the slow connection does. Throws when offline. */
  async transfer(signal: AbortSignal, delay = this.delay): Promise<void> {
    signal.throwIfAborted();
    if (delay > 0) {
      await new Promise<void>((resolve) => {
        const timer = setTimeout(resolve, delay);
        signal.addEventListener('abort', () => clearTimeout(timer), { once: true });
      });
    }
    if (this.isOffline) throw new ConnectionLost();
  }
}
