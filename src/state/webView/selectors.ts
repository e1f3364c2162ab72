/*
 * Reads the web view state of one screen by its key: as a whole, with defaults for an unknown
 * screen, or field by field, without them.
 */
import type { WebViewState } from '@/app/constants/webViewState';

import type { RootState } from '../types';
import { defaultWebView, type WebViewEntry } from './webViewSlice';

/**
 * The fallback is one shared object, so repeated reads of an unknown screen compare as equal.
 */
export const selectWebViewState = (state: RootState, screen: string): WebViewEntry =>
  state.webView[screen] ?? defaultWebView;

/** These three are undefined until the page has reported something. */
export const selectWebViewLoadingState = (state: RootState, screen: string): WebViewState | undefined =>
  state.webView[screen]?.loadingState;

export const selectWebViewRetryAttempts = (state: RootState, screen: string): number | undefined =>
  state.webView[screen]?.retryAttempts;

export const selectWebViewError = (state: RootState, screen: string): boolean | undefined =>
  state.webView[screen]?.error;
