export interface Connection {
  /** Whether the phone itself knows that it reaches nobody. Otherwise only a request can tell. */
  isOff(): Promise<boolean>;
}
