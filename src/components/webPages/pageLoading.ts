import { logException } from '@/api/errors';
import { config } from '@/app/config';
import { WebViewState } from '@/app/constants/webViewState';
import { crashReports } from '@/platform/crashReports';
import type { AppThunk } from '@/state/types';
import { selectWebViewState } from '@/state/webView/selectors';
import {
  updateErrorState,
  updateRetryAttempts,
  updateWebViewError,
  updateWebViewState,
  type WebViewErrorEvent,
} from '@/state/webView/webViewSlice';

import { withoutQuery } from './addresses';

interface Page {
  /** The key under which the store keeps the state of the page's loading. */
  screen: string;
}

interface Failure extends Page {
  error: WebViewErrorEvent;
}

/** After a failure, a page is RETRYING during the pause before the next reload, and RETRIED from the reload on. */
const { LOADING, SUCCESS, RETRYING, RETRIED } = WebViewState;

const setState = (screen: string, loadingState: WebViewState) => updateWebViewState({ screen, loadingState });

/** Plans a reload, after a longer pause each time. The screens with the page reload it when its state is RETRIED. */
const reloadLater =
  (screen: string, attempt: number): AppThunk =>
  (dispatch, getState) => {
    dispatch(updateRetryAttempts({ screen, retryAttempts: attempt }));
    dispatch(setState(screen, RETRYING));
    setTimeout(
      () => {
        // During the pause, the page may have loaded after all, or the person may have tried again.
        const { loadingState } = selectWebViewState(getState(), screen);
        if (loadingState === RETRYING) dispatch(setState(screen, RETRIED));
      },
      1000 * 2 ** attempt,
    );
  };

function reportFailure({ screen, error }: Failure): void {
  const url = withoutQuery(error.url ?? '');
  const [code, source] = 'code' in error ? [error.code, withoutQuery(screen)] : [error.statusCode, url];
  logException(new Error(`webview error: ${code} on ${source}`), { ...error, url });
}

/** Plans the next reload after a failure, or gives up if there have been enough. */
export const retryPage =
  ({ screen, error }: Failure): AppThunk =>
  (dispatch, getState) => {
    const { loadingState, retryAttempts, error: hasGivenUp } = selectWebViewState(getState(), screen);
    if (loadingState === LOADING) dispatch(reloadLater(screen, 0));
    // If two screens show the same page, each reports the failure. The second report changes nothing.
    if (loadingState !== RETRIED || hasGivenUp) return;
    if (retryAttempts < config.app.maxWebviewRetries) {
      dispatch(reloadLater(screen, retryAttempts + 1));
      return;
    }
    dispatch(updateRetryAttempts({ screen, retryAttempts: 0 }));
    dispatch(updateErrorState({ screen, isError: true }));
    reportFailure({ screen, error });
  };

export const pageFailed = ({ screen, error }: Failure) => updateWebViewError({ screen, webViewError: error });

export const pageLoaded =
  ({ screen, uri }: Page & { uri: string }): AppThunk =>
  (dispatch, getState) => {
    const { loadingState, retryAttempts, webViewError } = selectWebViewState(getState(), screen);
    if (retryAttempts > 0) {
      crashReports.captureMessage('Webview auto-retry success', { uri: withoutQuery(uri), retryAttempts });
    }
    if (webViewError) dispatch(updateWebViewError({ screen, webViewError: null }));
    if (loadingState !== SUCCESS) dispatch(setState(screen, SUCCESS));
  };

/** Starts again, as if the page had never failed. */
export const restartPage =
  ({ screen }: Page): AppThunk =>
  (dispatch) => {
    dispatch(updateWebViewError({ screen, webViewError: null }));
    dispatch(setState(screen, LOADING));
    dispatch(updateErrorState({ screen, isError: false }));
  };

/** For a page whose process has ended. If that happens again soon (`isAgain`), the earlier reloads count too. */
export const pageLost =
  ({ screen, uri, isAgain }: Page & { uri: string; isAgain: boolean }): AppThunk =>
  (dispatch, getState) => {
    const { loadingState } = selectWebViewState(getState(), screen);
    if (loadingState === SUCCESS) dispatch(setState(screen, isAgain ? RETRIED : LOADING));
    dispatch(pageFailed({ screen, error: { code: -1, description: 'The process of the page has ended', url: uri } }));
  };
