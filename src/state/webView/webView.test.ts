/*
 * Drives the slice through a real store, to show that a screen gets its entry with its first
 * update and that screens do not affect each other.
 */
import { WebViewState } from '@/app/constants/webViewState';

import { makeStore } from '../store';
import * as select from './selectors';
import { updateErrorState, updateRetryAttempts, updateWebViewError, updateWebViewState } from './webViewSlice';

test('each screen has its own web view state, which starts with the defaults', () => {
  const { dispatch, getState } = makeStore();
  const fresh = { loadingState: WebViewState.LOADING, error: false, webViewError: null, retryAttempts: 0 };
  expect(select.selectWebViewState(getState(), 'impact')).toEqual(fresh);
  // Reading the whole state above only fell back to the defaults. It created no entry, so the
  // single field is still undefined.
  expect(select.selectWebViewLoadingState(getState(), 'impact')).toBeUndefined();

  dispatch(updateRetryAttempts({ screen: 'impact', retryAttempts: 2 }));
  expect(select.selectWebViewState(getState(), 'impact')).toEqual({ ...fresh, retryAttempts: 2 });

  const webViewError = { code: -6, url: 'https://example.com' };
  dispatch(updateWebViewError({ screen: 'shop', webViewError }));
  dispatch(updateWebViewState({ screen: 'shop', loadingState: WebViewState.RETRYING }));
  // Three updates of one field each add up, and `retryAttempts`, which none of them named, has its
  // default.
  dispatch(updateErrorState({ screen: 'shop', isError: true }));
  expect(select.selectWebViewState(getState(), 'shop')).toEqual({
    loadingState: WebViewState.RETRYING,
    error: true,
    webViewError,
    retryAttempts: 0,
  });
  // False and no longer undefined, because the retry update filled this entry from the defaults.
  // The error of `shop` did not reach it.
  expect(select.selectWebViewError(getState(), 'impact')).toBe(false);
  expect(select.selectWebViewState(getState(), 'map')).toEqual(fresh);
});
