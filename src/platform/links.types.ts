export interface Links {
  /** The address that opened the app; none after a restart of its own. */
  initial(): Promise<string | null>;
  /** Addresses that reach the running app. */
  onOpen(listener: (event: { url: string }) => void): { remove?: () => void };
  /** Hands an address to the system; rejects when nothing there can open it. */
  open(url: string): Promise<void>;
  /** Whether people see the app's own addresses, and can write some. */
  readonly hasAddressBar: boolean;
}
