/*
 * Keeps the loading state, last failure and retries of each screen's web view. Every action names
 * its screen and changes one field through `patch`, so the updates of a screen can come in any
 * order.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { WebViewState } from '@/app/constants/webViewState';

/** The last failure that the page reported: of the connection (`code`) or of the server (`statusCode`). */
export interface WebViewErrorEvent {
  code?: number;
  statusCode?: number;
  url?: string;
  description?: string;
}

export interface WebViewEntry {
  loadingState: WebViewState;
  /** The retries are used up. */
  error: boolean;
  webViewError: WebViewErrorEvent | null;
  retryAttempts: number;
}

/**
 * Both the base of each new entry and the fallback of `selectWebViewState`, so it must never be
 * changed in place.
 */
export const defaultWebView: WebViewEntry = {
  loadingState: WebViewState.LOADING,
  error: false,
  webViewError: null,
  retryAttempts: 0,
};

/** By the key that a screen has chosen for its page. */
type WebViews = Partial<Record<string, WebViewEntry>>;

const initialState: WebViews = {};

/**
 * The order of the spreads matters: defaults, then what is stored, then the change. For a new
 * screen, `{ retryAttempts: 2 }` gives an entry that is loading, without errors and with 2
 * retries. The assignment to `state` is allowed because Redux Toolkit passes reducers a draft.
 */
const patch = (state: WebViews, screen: string, change: Partial<WebViewEntry>): void => {
  state[screen] = { ...defaultWebView, ...state[screen], ...change };
};

type OnScreen<Change> = PayloadAction<{ screen: string } & Change>;

const webViewSlice = createSlice({
  name: 'webview',
  initialState,
  reducers: {
    updateWebViewState(state, { payload }: OnScreen<{ loadingState: WebViewState }>) {
      patch(state, payload.screen, { loadingState: payload.loadingState });
    },
    // Sets the number as given and does not add to it: the caller does the counting.
    updateRetryAttempts(state, { payload }: OnScreen<{ retryAttempts: number }>) {
      patch(state, payload.screen, { retryAttempts: payload.retryAttempts });
    },
    updateErrorState(state, { payload }: OnScreen<{ isError: boolean }>) {
      patch(state, payload.screen, { error: payload.isError });
    },
    // Null clears the stored failure. `error` is separate and stays as it is.
    updateWebViewError(state, { payload }: OnScreen<{ webViewError: WebViewErrorEvent | null }>) {
      patch(state, payload.screen, { webViewError: payload.webViewError });
    },
  },
});

export const { updateWebViewState, updateRetryAttempts, updateErrorState, updateWebViewError } = webViewSlice.actions;
export const webViewReducer = webViewSlice.reducer;
