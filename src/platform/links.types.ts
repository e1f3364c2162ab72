export interface Links {
  /** The address that opened the app; null after the app has restarted itself. */
  initial(): Promise<string | null>;
  /** Calls the listener with every link that is opened while the app is running. */
  onOpen(listener: (event: { url: string }) => void): { remove?: () => void };
  /** Hands an address to the system; rejects when nothing there can open it. */
  open(url: string): Promise<void>;
  /** Whether people can see and type the app's own addresses. */
  readonly hasAddressBar: boolean;
}
