/** An event of the chat service; each type has fields of its own. */
export interface ChatEvent {
  type: string;
  [field: string]: unknown;
}

interface ChatLine {
  readonly id: string;
  readonly user: string;
  /** The channels of which this client gets every event. */
  readonly watched: Set<string>;
  readonly receive: (event: ChatEvent) => void;
}

/** The open connections to the chat service. */
export class ChatLines {
  private readonly lines = new Map<string, ChatLine>();

  open(line: ChatLine): () => void {
    this.lines.set(line.id, line);
    return () => this.lines.delete(line.id);
  }

  get(id: string | undefined): ChatLine | undefined {
    return id === undefined ? undefined : this.lines.get(id);
  }

  of(user: string): ChatLine[] {
    return [...this.lines.values()].filter((line) => line.user === user);
  }
}
