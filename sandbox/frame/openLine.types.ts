/** The client of a connection that stays open. */
export interface LineClient {
  receive(text: string): void;
  /** Called when the sandbox closes the connection. Without a code, it has broken. */
  close(code?: number, reason?: string): void;
}

export interface OpenLine {
  send(text: string): void;
  close(): void;
}
