export interface Push {
  data: Record<string, unknown>;
  /** The text that the phone shows. */
  message?: string;
  /** How it reaches the app: while that is in use (as usual), by a tap, or by a tap that starts the app. */
  arrives?: 'foreground' | 'tapped' | 'launch';
}

type Receive = (push: Push) => void;

/** The push service: the running apps by their push tokens. */
export class Phones {
  private readonly apps = new Map<string, Set<Receive>>();

  get tokens(): string[] {
    return [...this.apps.keys()];
  }

  /** The returned function disconnects the app. */
  connect(token: string, receive: Receive): () => void {
    const apps = this.apps.get(token) ?? new Set();
    this.apps.set(token, apps.add(receive));
    return () => {
      apps.delete(receive);
      if (apps.size === 0) this.apps.delete(token);
    };
  }

  /** Returns how many apps have got the message. While none is running, it is lost. */
  send(token: string, push: Push): number {
    const apps = this.apps.get(token) ?? new Set();
    for (const receive of apps) receive(push);
    return apps.size;
  }
}
