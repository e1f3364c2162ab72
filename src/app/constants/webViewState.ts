export enum WebViewState {
  LOADING,
  SUCCESS,
  RETRYING,
  RETRIED,
}
