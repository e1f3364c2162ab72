/** How far the loading of a web page has come. */
export enum WebViewState {
  /** The first try is under way. */
  LOADING,
  SUCCESS,
  /** A try has failed, and the next one is planned. */
  RETRYING,
  /** A further try is under way, or all of them have failed. */
  RETRIED,
}
