export interface Connection {
  /** Whether the phone knows that it is offline. If not, only a request can tell. */
  isOff(): Promise<boolean>;
}
