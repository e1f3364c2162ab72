/*
 * Presses and reports are played into the in-app browser, and the recorders of the web platform
 * modules show what it loaded, opened, shared and sent to analytics. Reports reach the component
 * through the `web-view` element: `loaded` says which page is now open, `link` asks whether an
 * address may be loaded.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { analyticsRecorder } from '@/platform/analytics.web';
import { openedLinks } from '@/platform/links.web';
import { sharedContents } from '@/platform/share.web';
import { webViewRecorder } from '@/platform/webView.web';
import { renderOnTab } from '@test/renderOnTab';

import { WebViewContainer } from './WebViewContainer';

/**
 * Has to equal the query that `withTracking` adds, letter for letter.
 */
const tracking = 'utm_source=zorvela&utm_campaign=brandLinks&utm_medium=app';

const events = () => analyticsRecorder.calls.map(({ given }) => given);

// The recorders live in modules and outlast a test, so old calls would shift the indexes and
// counts below.
beforeEach(() => {
  for (const recorder of [analyticsRecorder, webViewRecorder]) recorder.calls.length = 0;
  openedLinks.length = 0;
  sharedContents.length = 0;
});

test('the in-app browser shows the address of the current page, but "open in browser" opens the first one', async () => {
  renderOnTab(WebViewContainer, { params: { uri: 'www.shop.example/soup#prices', screen: 'product' } });
  // The bare address gets a scheme, and the parameters go before `#prices`, since a fragment ends
  // an address.
  expect(webViewRecorder.calls[0]?.given).toEqual([`https://www.shop.example/soup?${tracking}#prices`]);
  expect(screen.getByText('www.shop.example')).toBeOnTheScreen();

  const url = 'https://pay.example/now?card=1';
  fireEvent(screen.getByTestId('web-view'), 'report', { kind: 'loaded', url, status: 200 });
  expect(screen.getByText('pay.example')).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('open in browser'));
  fireEvent.press(screen.getByLabelText('share'));
  // The button gets the address from the route, so neither the tracking parameters nor the later
  // page show up here.
  expect(openedLinks).toEqual(['https://www.shop.example/soup#prices']);
  expect(sharedContents).toEqual([{ content: { message: url } }]);

  // The query `?card=1` stays in the shared message but is cut from what analytics receives.
  const seen = (link_url: string) => ({ screen_name: 'product', link_url });
  expect(events()).toEqual([
    ['view_in_app_browser', seen('https://www.shop.example/soup')],
    ['view_in_app_browser', seen('https://pay.example/now')],
    ['share_link', seen('https://pay.example/now')],
  ]);
});

test.each([
  ['https://pay.example/', true, []],
  ['mailto:cook@shop.example', false, ['mailto:cook@shop.example']],
  ['intent://scan#Intent;end', false, []],
])('in the in-app browser, a link to %s opens inside the app: %s', async (url, opensInside, opened) => {
  renderOnTab(WebViewContainer, { params: { uri: 'https://shop.example/' } });
  fireEvent(screen.getByTestId('web-view'), 'report', { kind: 'link', url });
  // The first call is the starting page, so a link that loads inside makes two.
  expect(webViewRecorder.calls.length).toBe(opensInside ? 2 : 1);
  expect(openedLinks).toEqual(opened);
});

test.each(['javascript:alert(1)', 'not an address'])(
  'the in-app browser does not load "%s", but shows it as text',
  (uri) => {
    renderOnTab(WebViewContainer, { params: { uri } });
    expect(screen.getByText(uri)).toBeOnTheScreen();
    expect(screen.queryByTestId('web-view')).toBeNull();
    fireEvent.press(screen.getByLabelText('open in browser'));
    expect(openedLinks).toEqual([]);
    // Without a `screen` parameter, the event carries the browser's own screen name.
    expect(events()[0]?.[1]).toMatchObject({ screen_name: 'web_view_container' });
  },
);
