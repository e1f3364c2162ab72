import { act, fireEvent, screen } from '@testing-library/react-native';

import { crashRecorder } from '@/platform/crashReports.web';
import { openedLinks } from '@/platform/links.web';
import { postToPage } from '@/platform/pageScripts';
import type { PageReport } from '@/platform/pageSurface.types';
import { webViewRecorder } from '@/platform/webView.web';
import { selectWebViewState } from '@/state/webView/selectors';
import { renderOnTab } from '@test/renderOnTab';

import { SeamlessWebView } from './SeamlessWebView';

const uri = 'http://sandbox.test/site/en/map?userID=42&lat=1.3';

type Props = Partial<Parameters<typeof SeamlessWebView>[0]>;

/** How loading a page ends: with the status of the server's answer, or without a connection. */
type Outcome = number | 'dead';

const pages = () => screen.queryAllByTestId('web-view');
const tell = (report: PageReport, page = 0) => fireEvent(pages()[page]!, 'report', report);
const loads = () => webViewRecorder.calls.filter(({ name }) => name === 'load').length;

function settle(outcome: Outcome, page?: number) {
  if (outcome === 'dead') tell({ kind: 'failed', url: uri, description: 'No connection' }, page);
  else tell({ kind: 'loaded', url: uri, status: outcome }, page);
}

/** Ends each load with the next outcome, and all further ones with the last. Returns when each load began. */
function play(outcomes: Outcome[]): number[] {
  const loadTimes: number[] = [];
  for (let time = 0; time <= 30_000; time += 500) {
    while (loads() > loadTimes.length) {
      loadTimes.push(time);
      settle(outcomes[loadTimes.length - 1] ?? outcomes.at(-1)!);
    }
    act(() => jest.advanceTimersByTime(500));
  }
  return loadTimes;
}

const show = (props: Props = {}) => renderOnTab(() => <SeamlessWebView screen="Map" uri={uri} {...props} />);

const isCovered = () => screen.queryByTestId('loader') !== null;
const reports = (name: string) => crashRecorder.calls.filter((call) => call.name === name).map(({ given }) => given);

beforeEach(() => {
  jest.useFakeTimers();
  webViewRecorder.calls.length = 0;
  crashRecorder.calls.length = 0;
  openedLinks.length = 0;
});
afterEach(() => jest.useRealTimers());

test.each<[string, Outcome[], number[], reportedAttempts: number]>([
  ['loads at once', [200], [0], 0],
  ['fails once', ['dead', 200], [0, 1000], 0],
  ['fails twice', ['dead', 'dead', 200], [0, 1000, 3000], 1],
  ['first answers with server errors', [503, 404, 200], [0, 1000, 3000], 1],
])('a page that %s (%j) is loaded at %j ms and then shown', (_, outcomes, times, retryAttempts) => {
  show();
  expect(play(outcomes)).toEqual(times);
  expect(isCovered()).toBe(false);
  expect(reports('captureMessage')).toEqual(
    retryAttempts ? [['Webview auto-retry success', { uri: 'http://sandbox.test/site/en/map', retryAttempts }]] : [],
  );
});

test.each<[Outcome, string]>([
  ['dead', 'webview error: -1 on Map'],
  [500, 'webview error: 500 on http://sandbox.test/site/en/map'],
])('a page that never loads (%s) is given up after five attempts, and can be retried', (outcome, message) => {
  const { store } = show();
  expect(play([outcome])).toEqual([0, 1000, 3000, 7000, 15000]);
  expect(pages()).toHaveLength(0);
  expect(selectWebViewState(store.getState(), 'Map')).toMatchObject({ error: true, retryAttempts: 0 });
  const [[error, extra]] = reports('capture') as [[Error, unknown]];
  expect(error.message).toBe(message);
  expect(JSON.stringify(extra)).not.toContain('userID');

  webViewRecorder.calls.length = 0;
  fireEvent.press(screen.getByText('Try again'));
  expect(play([200])).toEqual([0]);
  expect(isCovered()).toBe(false);
  expect(reports('capture')).toHaveLength(1);
});

test('a page without an error view stays visible when all reloads have failed', () => {
  show({ showErrors: false });
  play([500]);
  expect(pages()).toHaveLength(1);
  expect(isCovered()).toBe(false);
  expect(screen.queryByText('Try again')).toBeNull();
});

test('a page that arrives while a reload is planned is not reloaded, and a later failure does not hide it', () => {
  show();
  settle('dead');
  settle(200);
  act(() => jest.advanceTimersByTime(20_000));
  expect(loads()).toBe(1);
  settle(500);
  act(() => jest.advanceTimersByTime(20_000));
  expect(loads()).toBe(1);
  expect(isCovered()).toBe(false);
});

test('two screens that show the same web page reload it together after a failure', () => {
  renderOnTab(() => (
    <>
      <SeamlessWebView screen="Map" uri={uri} />
      <SeamlessWebView screen="Map" uri={uri} />
    </>
  ));
  settle('dead', 0);
  settle('dead', 1);
  expect(screen.getAllByTestId('loader')).toHaveLength(2);
  act(() => jest.advanceTimersByTime(1000));
  expect(loads()).toBe(4);
  settle(200, 1);
  settle(200, 0);
  expect(isCovered()).toBe(false);
  act(() => jest.advanceTimersByTime(20_000));
  expect(loads()).toBe(4);
});

test('a page whose process keeps crashing is reloaded after ever longer pauses, and then given up', () => {
  show();
  const loadTimes = [0];
  settle(200);
  fireEvent(pages()[0]!, 'processLost');
  for (let time = 500; time <= 40_000; time += 500) {
    act(() => jest.advanceTimersByTime(500));
    if (loads() === loadTimes.length) continue;
    loadTimes.push(time);
    settle(200);
    fireEvent(pages()[0]!, 'processLost');
  }
  expect(loadTimes).toEqual([0, 1000, 3000, 7000, 15000]);
  expect(screen.getByText('Try again')).toBeOnTheScreen();
});

test.each([
  [uri, true],
  ['about:blank', true],
  ['http://sandbox.test/site/en/map?userID=42', false, 'http://sandbox.test/site/en/map?userID=42'],
  ['https://noodles.example/menu', false, 'https://noodles.example/menu'],
  ['mailto:cook@noodles.example', false, 'mailto:cook@noodles.example'],
  ['javascript:alert(1)', false],
  ['intent://scan#Intent;end', false],
  ['file:///data/secret', false],
])('a link to %s opens in the page itself: %s', async (url, opensInPage, opened = undefined) => {
  const sendTapEvent = jest.fn();
  show({ sendTapEvent });
  settle(200);
  tell({ kind: 'link', url });
  await act(async () => jest.advanceTimersByTime(10));
  expect(loads()).toBe(opensInPage ? 2 : 1);
  expect(sendTapEvent.mock.calls).toEqual(opensInPage ? [] : [[url]]);
  expect(openedLinks).toEqual(opened ? [opened] : []);
});

test('only messages from the app’s own site reach the screen, which can answer them', () => {
  const onMessage = jest.fn((event, webViewRef) => webViewRef.current.injectJavaScript(postToPage(event.data)));
  show({ onMessage });
  const senders = [
    'http://sandbox.test',
    'http://sandbox.test.evil.example',
    'https://sandbox.test',
    'http://sandbox.test:81',
    'null',
  ];
  for (const url of senders) tell({ kind: 'message', text: `from ${url}`, url });
  expect(onMessage.mock.calls.map(([event]) => event.data)).toEqual(['from http://sandbox.test']);
  expect(webViewRecorder.calls.at(-1)).toEqual({
    name: 'run',
    given: [{ name: 'post', text: 'from http://sandbox.test' }],
  });
});

test.each([
  ['a page that was not ready, which then gets one of them again', true, 3],
  ['a page that never says when it is ready, and are not repeated', false, 2],
])('presses on the tab reach %s', (_, hasIncrementalLoading, calls) => {
  const onNavTabPress = jest.fn();
  show({ hasIncrementalLoading, onNavTabPress });
  const tab = screen.getByRole('button', { name: /Tab/ });
  fireEvent.press(tab);
  fireEvent.press(tab);
  expect(onNavTabPress).toHaveBeenCalledTimes(2);
  tell({ kind: 'message', text: 'SUCCESS', url: uri });
  act(() => jest.advanceTimersByTime(999));
  expect(onNavTabPress).toHaveBeenCalledTimes(2);
  act(() => jest.advanceTimersByTime(5000));
  expect(onNavTabPress).toHaveBeenCalledTimes(calls);
  fireEvent.press(tab);
  act(() => jest.advanceTimersByTime(5000));
  expect(onNavTabPress).toHaveBeenCalledTimes(calls + 1);
});
