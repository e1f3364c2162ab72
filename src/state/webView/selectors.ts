import type { WebViewState } from '@/app/constants/webViewState';

import type { RootState } from '../types';
import { defaultWebView, type WebViewEntry } from './webViewSlice';

type Selector<Value> = (state: RootState) => Value;

export const selectWebViewState =
  (screen: string): Selector<WebViewEntry> =>
  (state) =>
    state.webView[screen] ?? defaultWebView;

/** These three know nothing until the page has reported something. */
export const selectWebViewLoadingState =
  (screen: string): Selector<WebViewState | undefined> =>
  (state) =>
    state.webView[screen]?.loadingState;

export const selectWebViewRetryAttempts =
  (screen: string): Selector<number | undefined> =>
  (state) =>
    state.webView[screen]?.retryAttempts;

export const selectWebViewError =
  (screen: string): Selector<boolean | undefined> =>
  (state) =>
    state.webView[screen]?.error;
