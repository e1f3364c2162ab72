/** Web pages shown above the app, which stays open beneath. */
export interface WebBrowser {
  /** Ends when the page closes, where that can be told. Phones without such pages hand the address to their browser. */
  open(url: string, toolbarColor?: string): Promise<void>;
  /** Does nothing when no page is open. */
  close(): Promise<void>;
}
