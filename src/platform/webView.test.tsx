/*
 * Renders the web view for phones and plays the native side: the tests fire native events at it,
 * then look at the calls to the native module, the props or the callbacks that follow.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { phone } from '@test/phone';

import { WebView } from './webView.tsx';

const page = 'https://www.zorvela.example/explore';

test('the web view asks which addresses may load, and always allows a reload', () => {
  const shouldLoad = jest.fn(({ url }: { url: string }) => url === page);
  render(<WebView shouldLoad={shouldLoad} loadingView={null} uri={page} />);
  // The native view is expected as the first child of the root; a wrapper around it would break
  // these tests.
  const [nativeView] = screen.root.children as ReactTestInstance[];

  // Sends one request as the native side would and returns the answer. `more` comes last, so it
  // can replace the navigation type. `pop` takes the answer away, so that the next request cannot
  // be judged by an old one.
  const ask = (url: string, more: object = {}) => {
    const nativeEvent = { url, lockIdentifier: 7, navigationType: 'click', ...more };
    fireEvent(nativeView!, 'shouldStartLoadWithRequest', { nativeEvent });
    return phone.calls.pop();
  };
  // The 7 is the request's `lockIdentifier`, by which the native side matches an answer to its
  // request.
  const answer = (mayLoad: boolean) => ['RNCWebViewModule', 'shouldStartLoadWithLockIdentifier', mayLoad, 7];

  expect(ask(page)).toEqual(answer(true));
  // Android asks only about the top frame, without `isTopFrame`. Addresses such as `tel:` go through `shouldLoad`, too.
  expect(ask('tel:123')).toEqual(answer(false));
  // The event had no `isTopFrame`, so a missing value has to count as true.
  expect(shouldLoad).toHaveBeenLastCalledWith({ url: 'tel:123', isTopFrame: true });
  ask('https://player.example/', { isTopFrame: false });
  expect(shouldLoad).toHaveBeenLastCalledWith({ url: 'https://player.example/', isTopFrame: false });
  // A page may always be reloaded, wherever it has got to by itself.
  expect(ask('https://elsewhere.example/', { navigationType: 'reload' })).toEqual(answer(true));
});

test('web pages get no access to location, camera and microphone', () => {
  render(<WebView loadingView={null} uri={page} />);
  const [nativeView] = screen.root.children as ReactTestInstance[];
  // Checks the props themselves, since no native side is there to refuse a page.
  expect(nativeView!.props).toMatchObject({ geolocationEnabled: false, mediaCapturePermissionGrantType: 'deny' });
});

test('a page that fails to load is reported as a failure only, although Android first reports it as loaded', async () => {
  const heard: string[] = [];
  const props = { onLoad: () => heard.push('page'), onLoadError: () => heard.push('failure') };
  render(<WebView {...props} loadingView={null} uri={page} />);
  // Looks up the native view anew each time, as it may have been replaced after a failure. The
  // real wait of 100 ms lets delayed reports arrive, and `act` applies the state changes they
  // cause.
  const tell = async (...events: string[]) => {
    const [nativeView] = screen.root.children as ReactTestInstance[];
    for (const event of events)
      fireEvent(nativeView!, event, { nativeEvent: { url: page }, persist() {}, isDefaultPrevented: () => false });
    await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  };
  // Both events come without a pause, as on Android, and only the failure may be heard.
  await tell('loadingFinish', 'loadingError');
  // The same event without an error after it does count, so an earlier failure must not silence
  // later loads.
  await tell('loadingFinish');
  expect(heard).toEqual(['failure', 'page']);
});
