/** Web pages shown above the app, which stays open beneath. */
export interface WebBrowser {
  /** Resolves when the page closes, if the phone can tell. Phones without such pages open their browser. */
  open(url: string, toolbarColor?: string): Promise<void>;
  /** Does nothing when no page is open. */
  close(): Promise<void>;
}
