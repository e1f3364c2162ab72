/** What web pages have stored in the app: log-ins, baskets and the pages themselves. */
export interface WebPageData {
  /** Deletes all of it. */
  clear(): Promise<void>;
}
