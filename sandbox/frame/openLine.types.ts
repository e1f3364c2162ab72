/** The far end of a line that stays open. */
export interface LineClient {
  receive(text: string): void;
  /** The sandbox hangs up; without a code the line is dead. */
  close(code?: number, reason?: string): void;
}

export interface OpenLine {
  send(text: string): void;
  close(): void;
}
