export interface Push {
  data: Record<string, unknown>;
  /** The text that the phone shows. */
  message?: string;
  arrives?: 'foreground' | 'tapped' | 'launch';
}

type Receive = (push: Push) => void;

/** The push service: running apps by the tokens under which messages reach them. */
export class Phones {
  private readonly apps = new Map<string, Set<Receive>>();

  get tokens(): string[] {
    return [...this.apps.keys()];
  }

  /** Answers how to switch the phone off. */
  connect(token: string, receive: Receive): () => void {
    const apps = this.apps.get(token) ?? new Set();
    this.apps.set(token, apps.add(receive));
    return () => {
      apps.delete(receive);
      if (apps.size === 0) this.apps.delete(token);
    };
  }

  /** Nobody keeps what arrives while a phone is off. Answers how many apps have got it. */
  send(token: string, push: Push): number {
    const apps = this.apps.get(token) ?? new Set();
    for (const receive of apps) receive(push);
    return apps.size;
  }
}
