/*
 * Tests the start of the whole app against a sandbox server. Each test prepares the storage, the
 * phone's language or the link first, since the start reads them early, then draws the app and
 * checks the requests, the store and the recorders of the platform modules. The store is shared
 * between the tests, so each one ends with a log-out.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { renderApp } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { getItem, setItem, storage } from '@/app/storage';
import { delay } from '@/app/utils/delay';
import { formatDate } from '@/app/utils/format';
import { NavigationService } from '@/navigation/NavigationService';
import { setAppState } from '@/platform/appState.web';
import { crashRecorder } from '@/platform/crashReports.web';
import { deliverLink, links } from '@/platform/links.web';
import { setPreferredLocales } from '@/platform/locales.web';
import { marketingRecorder } from '@/platform/marketing.web';
import { restarts } from '@/platform/restart.web';
import { openPage } from '@/platform/webBrowser.web';
import { services } from '@/services/services';
import { store } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';

import { prefetchFeed } from './prefetchFeed';

/**
 * Matches any path that contains the text and keeps the order of the requests, so index 0 is the
 * earliest and `at(-1)` the latest.
 */
const asked = (server: ReturnType<typeof startSandbox>, part: string) =>
  server.requests.filter(({ path }) => path.includes(part));

/**
 * Starts the app as a member, or as a visitor if no name is given. The storage is written before
 * `renderApp`, because `startUp` reads the session as soon as `Root` is mounted. The feed is then
 * requested as in the app's entry file, and the wait for the tab ensures that the navigation is
 * ready.
 */
async function startAs(server: ReturnType<typeof startSandbox>, username?: string) {
  await setItem('isSignUpSeen', true);
  if (username) {
    await setItem('token', server.tokenOf(username));
    await setItem('username', username);
  }
  const app = renderApp();
  void prefetchFeed();
  await screen.findByTestId('feed-tab');
  return app;
}

// Without this, the member and the language of one test would carry over into the next.
afterEach(async () => {
  await act(() => store.dispatch(services.auth.logOut()));
  setPreferredLocales('en');
});

test('a visitor’s first start uses the visitor’s token, the phone’s language and the visitor’s feature flags', async () => {
  const server = startSandbox();
  // The first language wins and its region is dropped: 'fr-CH' becomes 'fr', and 'de' is not used.
  setPreferredLocales('fr-CH', 'de');
  await setItem('streamUnreadCount', 7);
  await startAs(server);

  await waitFor(async () => expect(await getItem('flag-personalised-feed')).toBe('false'));
  // Tracked events are left out, since they may fall anywhere between the calls whose order
  // matters here.
  const aboutCampaigns = marketingRecorder.calls.map(({ name }) => name).filter((name) => name !== 'trackEvent');
  expect(aboutCampaigns.slice(0, 2)).toEqual(['initialise', 'showInAppCampaigns']);
  await waitFor(() => expect(store.getState().deviceInfo.language).toBe('fr'));
  await waitFor(() => expect(store.getState().messaging.unreadCount).toBe(7));
  await waitFor(() => expect(asked(server, '/categories')).toHaveLength(1));
  expect(asked(server, '/categories')[0]!.headers).toMatchObject({
    authorization: 'bearer sandbox-visitor',
    'app-platform': 'android',
  });
  // With no stored member, `startUp` never dispatches `initializeUser`, so no user record is
  // requested.
  expect(asked(server, '/users/minimal')).toEqual([]);
});

test('dates are in the app’s language as soon as the language is set', async () => {
  const server = startSandbox();
  setPreferredLocales('it');
  const ages = new Set<string>();
  // Formats a date at every change of the store from the moment the language is 'it'. If the date
  // texts switched later than the store, the set would also hold a text in the former language,
  // and the comparison with a single entry would fail.
  const stop = store.subscribe(() => {
    if (store.getState().deviceInfo.language === 'it') ages.add(formatDate(new Date()));
  });
  await startAs(server);
  await waitFor(() => expect([...ages]).toEqual(['qualche secondo fa']));
  stop();
});

// A null link passes the address check, and so does '/feed'. The path '/dishes/12345678' does not
// match, so that screen opens without a feed request.
test.each([
  [null, 'true', 1],
  ['http://localhost:8081/feed', 'true', 1],
  ['https://www.zorvela.example/dishes/12345678', 'true', 0],
  [null, '', 0],
])(
  'opened by the link %s, with isSignUpSeen "%s", the app requests %d feeds in advance',
  async (link, isSignUpSeen, count) => {
    const server = startSandbox();
    await setItem('isSignUpSeen', isSignUpSeen);
    const initial = jest.spyOn(links, 'initial').mockResolvedValue(link);
    await prefetchFeed();
    // Leaves time for an unwanted request to show up. `waitFor` would accept a count of 0 at once.
    await delay(100);
    expect(asked(server, '/reviews/query')).toHaveLength(count);
    initial.mockRestore();
  },
);

test('hidden posts stay hidden when a link opens the app', async () => {
  startSandbox();
  await setItem('isSignUpSeen', true);
  // Stored before the app is drawn, because `restoreHiddenReviews` is among the first steps of
  // `startUp`.
  await setItem('blockedReviews', ['hidden']);
  const initial = jest.spyOn(links, 'initial').mockResolvedValue('https://www.zorvela.example/dishes/12345678');
  renderApp();
  await waitFor(() => expect(NavigationService.getRouteName()).toBe('Dish'));
  await waitFor(() => expect(store.getState().blockContent.blockedReviews).toEqual(['hidden']));
  initial.mockRestore();
});

test('the start restores the session, and returning to the app requests new notifications', async () => {
  const server = startSandbox();
  // This time is 1682935200000 in milliseconds. On return, `comeBack` adds 1, so the second
  // request asks from 1682935200001, just after the last check.
  server.world.people.named('robin').checkedNotification = '2023-05-01T10:00:00.000Z';
  await startAs(server, 'robin');
  await waitFor(() => expect(selectViewer(store.getState()).username).toBe('robin'));
  // The first request has to be there before the app is left, or it could be mistaken for the one
  // that the return causes.
  await waitFor(() => expect(asked(server, '/actions')).toHaveLength(1));

  // Both states are needed: `useForeground` acts on a change from away to active, not on 'active'
  // alone.
  await act(async () => setAppState('background'));
  await act(async () => setAppState('active'));
  await waitFor(() => expect(asked(server, '/actions')).toHaveLength(2));
  expect(asked(server, '/actions')[1]!.query.from).toBe('1682935200001');
});

test('the app restarts when a storage that was unreadable at the start can be read again', async () => {
  const server = startSandbox();
  await setItem('token', server.tokenOf('robin'));
  await setItem('username', 'robin');
  // Leaves the app and returns to it, then tells how often the app has been restarted so far.
  const comeBack = async () => {
    await act(async () => setAppState('background'));
    await act(async () => setAppState('active'));
    return restarts.count;
  };
  // Every read fails from here on, so the start finds no session and treats robin as a visitor.
  const get = jest.spyOn(storage, 'get').mockImplementation(() => {
    throw new Error('The phone is locked');
  });
  renderApp();
  await waitFor(() => expect(store.getState().users.viewer.fetched).toBe(true));
  // The storage still fails, so `storedSession` finds no member and there is no reason to restart.
  expect(await comeBack()).toBe(0);
  get.mockRestore();
  // Now the stored member can be read while the store still holds the visitor's token, which is
  // the case in which `comeBack` restarts the app.
  expect(await comeBack()).toBe(1);
});

test('after a log-out while the feed is loading, the feed is loaded for the visitor', async () => {
  const server = startSandbox();
  // Slow answers keep the member's feed request open until the log-out.
  server.beSlow(500);
  await startAs(server, 'robin');
  await act(() => store.dispatch(services.auth.logOut()));
  server.comeBack();
  await waitFor(() => expect(store.getState().reviews.country.items).not.toHaveLength(0));
  // Tells for each feed request whether it carried the visitor's token. Only the ends are
  // compared: the first was the member's, the last has to be the visitor's, and the number in
  // between does not matter.
  const byVisitor = asked(server, '/reviews/query').map(
    ({ headers }) => headers.authorization === 'bearer sandbox-visitor',
  );
  expect([byVisitor[0], byVisitor.at(-1)]).toEqual([false, true]);
});

test('an offline start shows the tabs, and returning to the app with a connection loads the data', async () => {
  const server = startSandbox();
  server.goOffline();
  await startAs(server, 'robin');
  await waitFor(() => expect(store.getState().users.viewer.error).toBe(true));

  server.comeBack();
  await act(async () => setAppState('background'));
  await act(async () => setAppState('active'));
  await waitFor(() => expect(selectViewer(store.getState()).username).toBe('robin'));
  // The request made offline is in the list too, so only the latest one is expected to have
  // succeeded.
  await waitFor(() => expect(asked(server, '/categories').at(-1)?.status).toBe(200));
});

test('a token that cannot be read at the start is reported, and the app continues as for a visitor', async () => {
  const server = startSandbox();
  // The error is thrown inside a `step`, which reports it and returns undefined. `isTokenSet` is
  // then not true, so `startUp` does not look for a stored session although robin's is there.
  const failing = jest.spyOn(services.auth, 'initializeAccessToken').mockImplementation(() => {
    throw new Error('No token today');
  });
  // The recorder keeps the calls of earlier tests, which could otherwise satisfy the check below.
  crashRecorder.calls.length = 0;
  await startAs(server, 'robin');
  await waitFor(() => expect(asked(server, '/categories')).toHaveLength(1));
  await waitFor(() => expect(store.getState().users.viewer.fetched).toBe(true));
  expect(asked(server, '/users/minimal')).toEqual([]);
  const reported = crashRecorder.calls.filter(({ name }) => name === 'capture').map(({ given }) => String(given[0]));
  expect(reported).toContain('Error: No token today');
  failing.mockRestore();
});

test('the payment service’s page closes when its link returns a seller to the app', async () => {
  const server = startSandbox();
  await startAs(server);
  // The phone is now known to be in 'SG', which makes the check of the US entry at the end
  // meaningful.
  await waitFor(() => expect(store.getState().location.country.countryCode).toBe('SG'));
  openPage.url = 'https://payments.example/onboarding';
  // The parameter has no value here, so `handleNonStandardLinks` returns before it closes the
  // page.
  act(() => deliverLink('https://www.zorvela.example/?comingFromStripeOnboarding='));
  expect(openPage.url).not.toBeNull();
  act(() => deliverLink('https://www.zorvela.example/?comingFromStripeOnboarding=true'));
  expect(openPage.url).toBeNull();
  // The home country, as in the listing form (by default the US), wherever the phone is.
  expect(store.getState().stripeOnboarding.US?.isCheckingStatus).toBe(true);
});
