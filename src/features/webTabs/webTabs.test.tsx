/*
 * Runs the three web tabs against recorders in place of the web view and analytics. A test renders
 * a tab, changes the store or sends a report as the web view would, and then compares the recorded
 * loads, scripts or events. The recorders are shared by the tests, so they are emptied before each
 * one.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { FlashHost } from '@/components/flash/FlashHost';
import { analyticsRecorder } from '@/platform/analytics.web';
import { pressBack } from '@/platform/backButton.web';
import { setPosition } from '@/platform/location.web';
import { PERMISSIONS } from '@/platform/permissions.types';
import { resetPermissions, setPermission } from '@/platform/permissions.web';
import { openedSettings } from '@/platform/browser/settingsPage';
import { webViewRecorder } from '@/platform/webView.web';
import { UPDATE_DEVICE_LANGUAGE, USE_DEFAULT_CURRENCY } from '@/state/app/actionTypes';
import { ERROR_FETCHING_IP_COUNTRY, RECEIVED_POSITION } from '@/state/location/actionTypes';
import { makeStore } from '@/state/store';
import { ERROR_FETCHING_VIEWER, UPDATED_VIEWER } from '@/state/users/actionTypes';
import { logIn } from '@test/logIn';
import { renderOnTab } from '@test/renderOnTab';
import { startSandbox } from '@test/startSandbox';

import { Explore } from './Explore';
import { Map } from './Map';
import { Marketplace } from './Marketplace';

const site = 'http://sandbox.test/site/';
type Store = ReturnType<typeof makeStore>;

/** Brings the store into the state that it has once the app has started. */
function settle(store: Store): Store {
  // After these three actions selectIsViewerDataKnown holds, so a page loads at once and a test
  // need not sit out the wait. The failed country lookup is enough: a page waits for an outcome,
  // not for a country.
  store.dispatch({ type: UPDATED_VIEWER });
  store.dispatch({ type: USE_DEFAULT_CURRENCY });
  store.dispatch({ type: ERROR_FETCHING_IP_COUNTRY });
  return store;
}

/** Shows a tab's page after the start. */
const open = (component: Parameters<typeof renderOnTab>[0], params?: object) =>
  renderOnTab(component, { params, store: settle(makeStore()) });

const tab = () => screen.getAllByRole('button', { name: /Tab/ })[0]!;
const tell = (report: object) => fireEvent(screen.getByTestId('web-view'), 'report', { url: site, ...report });
const argumentsOf = (name: string) =>
  webViewRecorder.calls.filter((call) => call.name === name).map(({ given }) => given[0]);
const events = () => analyticsRecorder.calls.map(({ given }) => given[0]);

beforeEach(() => {
  webViewRecorder.calls.length = 0;
  analyticsRecorder.calls.length = 0;
  openedSettings.length = 0;
  resetPermissions();
  // This is what the phone answers when asked. It is not in the store, so the addresses below
  // carry no lat or lng.
  setPosition({ latitude: 1.25, longitude: 103.5 });
});

// The parameters stand in the order in which the tabs pass them, and those without a value are
// missing. Without a country in the store Explore omits countryCode, while the selector behind
// Marketplace still yields US. URLSearchParams writes the space in 'vegan pizza' as a plus.
test.each([
  [Map, {}, 'en/map?source=mobile'],
  [Explore, {}, 'en/explore?source=mobile&currency=USD'],
  [
    Explore,
    { sectionKey: 'dishes', searchTerm: 'vegan pizza' },
    'en/explore/dishes?source=mobile&currency=USD&q=vegan+pizza',
  ],
  [Marketplace, {}, 'en/marketplace/all?countryCode=US&currency=USD&category=all&appVersion=1.0.0&source=mobile'],
  [
    Marketplace,
    { category: 'npo' },
    'en/marketplace/npo?countryCode=US&currency=USD&category=npo&appVersion=1.0.0&source=mobile',
  ],
])('%p with %j loads "%s" for a visitor', (component, params, address) => {
  open(component, params);
  expect(argumentsOf('load')).toEqual([site + address]);
});

describe('the map for a member', () => {
  const moveTo = (store: Store, latitude: number) =>
    act(() => void store.dispatch({ type: RECEIVED_POSITION, latitude, longitude: 103 }));

  test('loads once, when the member and their position are known', () => {
    const store = makeStore();
    renderOnTab(Map, { store });
    const { _id } = logIn(startSandbox(), store);
    moveTo(store, 1.5);
    // The viewer and position are there but the store is not settled, so useSteadyAddress still
    // returns undefined and TabPage shows its cover.
    expect(argumentsOf('load')).toEqual([]);
    act(() => void settle(store));
    expect(argumentsOf('load')).toEqual([`${site}en/map?source=mobile&userID=${_id}&lat=1.5&lng=103`]);
  });

  test('does not reload while it is in use, but gets the new position when its tab is left', () => {
    const store = makeStore();
    const member = logIn(startSandbox(), store);
    renderOnTab(Map, { store: settle(store) });
    const [first] = argumentsOf('load');

    moveTo(store, 1.5);
    act(() => void store.dispatch({ type: ERROR_FETCHING_VIEWER }));
    // The viewer has to be received again: once the tab is left, a reload also needs
    // isViewerDataKnown, which an error makes false.
    act(() => void store.dispatch({ type: 'RECEIVED_VIEWER', data: member, _id: member._id }));
    expect(argumentsOf('load')).toEqual([first]);

    fireEvent.press(screen.getByRole('button', { name: /Other/ }));
    expect(argumentsOf('load')).toEqual([first, `${first}&lat=1.5&lng=103`]);
  });

  test('reloads at once in a newly chosen language', () => {
    const { store } = open(Map);
    // The language is part of the path, so chosenPartOf differs ('/site/en/map?' and
    // '/site/fr/map?') and the address changes although the tab is in use.
    act(() => void store.dispatch({ type: UPDATE_DEVICE_LANGUAGE, languageCode: 'fr' }));
    expect(argumentsOf('load')).toEqual([`${site}en/map?source=mobile`, `${site}fr/map?source=mobile`]);
  });

  test('loads after five seconds, even if the member is not known yet', () => {
    // The fake clock must be in place before the render, which starts the timer of
    // useHasTimePassed. 5000 is exactly MAX_WAIT_MS.
    jest.useFakeTimers();
    renderOnTab(Map);
    act(() => jest.advanceTimersByTime(5000));
    expect(argumentsOf('load')).toEqual([`${site}en/map?source=mobile`]);
    jest.useRealTimers();
  });
});

const answered = [{ name: 'post', text: '{"lat":"1.25","lng":"103.5"}' }];

// A blocked permission opens the settings after a press but not on load, and in both cases the
// position is still read and posted. 'denied' gets an answer because the request for permission
// that follows is granted.
test.each([
  ['getCurrentLocation', 'granted', answered, 0],
  ['getCurrentLocation', 'denied', answered, 0],
  ['getCurrentLocation', 'blocked', answered, 1],
  ['getCurrentLocationOnLoad', 'blocked', answered, 0],
  ['somethingElse', 'granted', [], 0],
] as const)(
  'a page that posts "%s" with the permission "%s" gets %j and opens the settings %d times',
  async (request, status, answers, settings) => {
    setPermission(PERMISSIONS.android.location, status, 'granted');
    open(Map);
    // This text is not JSON, so JSON.parse throws and the catch swallows it. The request after it
    // must still be answered.
    tell({ kind: 'message', text: 'SUCCESS' });
    await act(async () => tell({ kind: 'message', text: JSON.stringify(request) }));
    await waitFor(() => expect(argumentsOf('run')).toEqual(answers));
    expect(openedSettings).toHaveLength(settings);
  },
);

test('without a position the page gets no answer', async () => {
  setPosition('refused');
  open(Map);
  await act(async () => tell({ kind: 'message', text: JSON.stringify('getCurrentLocation') }));
  expect(argumentsOf('run')).toEqual([]);
});

test('on the explore tab, going back leads to all sections first', () => {
  open(Explore);
  // Until the page is there, the button does its usual work.
  expect(pressBack()).toBe(false);
  tell({ kind: 'loaded', status: 200 });
  fireEvent.press(tab());
  expect(argumentsOf('run').at(-1)).toEqual({ name: 'post', text: 'resetHorizontalChips' });
  // The last path parts are '', 'explore' and 'restaurants'. None is 'all', so each back press is
  // passed on to the page.
  for (const url of ['', `${site}en/explore?source=mobile`, `${site}en/explore/restaurants?source=mobile`]) {
    tell({ kind: 'moved', url });
    expect(pressBack()).toBe(true);
    expect(argumentsOf('run').at(-1)).toEqual({ name: 'post', text: 'resetHorizontalChipsOnBackPress' });
  }
  tell({ kind: 'moved', url: `${site}en/explore/all?source=mobile` });
  const { length } = argumentsOf('run');
  act(() => void expect(pressBack()).toBe(true));
  // The press before this one left the tab, so Explore no longer answers the back button.
  expect(pressBack()).toBe(false);
  fireEvent.press(tab());
  expect(argumentsOf('run')).toHaveLength(length);
});

test('the marketplace scrolls up and tells analytics which listing is opened', () => {
  // With fake timers the links do not open: the app's own screens are missing here.
  jest.useFakeTimers();
  open(Marketplace);
  fireEvent.press(tab());
  expect(argumentsOf('run')).toEqual([{ name: 'scrollToTop' }]);
  tell({ kind: 'link', url: `${site}listings/42` });
  // A profile matches neither 'listings/' nor 'reviews/', so it leaves no event. For the link
  // before it the id is the text after the last slash, '42'.
  tell({ kind: 'link', url: `${site}users/robin` });
  expect(events()).toEqual(['view_marketplace', 'tap_listing']);
  expect(analyticsRecorder.calls.at(-1)?.given[1]).toMatchObject({ listing_id: '42', screen_name: 'Marketplace' });
  jest.useRealTimers();
});

test('the marketplace thanks a member who has said what they would sell', () => {
  open(Marketplace, { showInterestSubmittedToast: true });
  render(<FlashHost />);
  expect(screen.getByText('Thanks for your interest!')).toBeOnTheScreen();
});
