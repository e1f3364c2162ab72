/** Web pages shown above the app, which stays open beneath. */
export interface WebBrowser {
  open(url: string): Promise<void>;
  /** Does nothing when no page is open. */
  close(): Promise<void>;
}
