import type { RecordedRequest } from './readRequest';

export interface RefusalRule {
  method?: string;
  /** A part of the path, such as "v1/users/update/bio", or a pattern for it. */
  path: string | RegExp;
  /** 0 cuts the line: there is no answer at all. Without a status the usual answer comes. */
  status?: number;
  body?: unknown;
  /** How many requests are refused; all of them without it. */
  times?: number;
  /** How many are let through before that. */
  spare?: number;
  /** The work is done first and only its answer is lost, which is how things get done twice. */
  isDone?: boolean;
  /**
   * How long the server is at work before it is done, in ms. With a status the client hears that at once, and the work goes
   * on all the same: the line breaks too early, or a gateway does not wait.
   */
  takes?: number;
  /** The usual answer comes, but so much later, in ms: others overtake it. */
  late?: number;
}

/** What a client sees when nobody answers. */
export class DeadLine extends TypeError {
  override message = 'fetch failed';
}

/** What a refused client hears, if anything. */
export function refusalAnswer({ status = 0, body = { error: 'Refused on demand' } }: RefusalRule): Response {
  if (status === 0) throw new DeadLine();
  return Response.json(body, { status });
}

/** What can go wrong between a phone and its servers, on demand. */
export class Trouble {
  private isDead = false;
  /** What to do for each line that is kept open when all lines die. */
  private readonly cuts = new Set<() => void>();
  delay = 0;
  /** How long a change stays hidden from whoever reads, in ms. */
  behind = 0;
  refusals: RefusalRule[] = [];

  get isOffline(): boolean {
    return this.isDead;
  }

  set isOffline(isDead: boolean) {
    this.isDead = isDead;
    if (isDead) for (const cut of this.cuts) cut();
  }

  /** Answers how to say that the line has ended by itself. */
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

  /** The rule by which this request is refused, when one is due. */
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

  /** Waits as long as the line is slow; without a line there is no answer at all. */
  async cross(signal: AbortSignal, delay = this.delay): Promise<void> {
    signal.throwIfAborted();
    if (delay > 0) {
      await new Promise<void>((resolve) => {
        const timer = setTimeout(resolve, delay);
        signal.addEventListener('abort', () => clearTimeout(timer), { once: true });
      });
    }
    if (this.isOffline) throw new DeadLine();
  }
}
