/*
 * Runs the notification list against a sandbox server and a real store. A test first arranges the
 * server's `world`, then calls `open`, which prepares the store, renders the screen and lets its
 * requests finish. After that it presses cards or pulls the list down, and checks the route, the
 * requests, the tracked events or the world itself. Time is simulated, so nothing moves on until
 * `settle` advances the clock.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { setItem } from '@/app/storage';
import { setAppState } from '@/platform/appState.web';
import { placeViews } from '@/platform/intersection.web';
import { marketingRecorder } from '@/platform/marketing.web';
import { setNotificationPermission } from '@/platform/notificationPermission.web';
import { pushRecord } from '@/platform/push.web';
import { openedSettings } from '@/platform/browser/settingsPage';
import { RefreshControl } from '@/platform/refreshControl';
import { sharedContents } from '@/platform/share.web';
import { notifications } from '@/services/notifications';
import { users } from '@/services/users';
import { HANDLE_TOKEN } from '@/state/app/actionTypes';
import { selectImpressions } from '@/state/impressions/selectors';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';
import { UPDATED_VIEWER } from '@/state/users/actionTypes';
import { getLatestHistory } from '@/tracking/analytics';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { Activity } from './Activity';

// So that animations run inside `act`.
jest.useFakeTimers();

/**
 * Given to the navigator besides Activity, so that a press on a card has somewhere to land.
 */
const others = ['Article', 'Brand', 'Collection', 'Profile', 'Restaurant', 'Review', 'ReviewReward'];

type Server = ReturnType<typeof startSandbox>;

/** Opens the list as a member, or as a visitor. */
async function open(server: Server, username?: string, meanwhile = () => {}) {
  // Each call makes a new store, so no viewer or notification carries over from an earlier test.
  const store = makeStore();
  if (username) {
    logIn(server, store, username);
    store.dispatch({ type: HANDLE_TOKEN, token: server.tokenOf(username) });
    // Fetched before the screen renders, so the list starts with these notifications. `meanwhile`
    // then changes the server behind the screen's back.
    await store.dispatch(notifications.fetchNotifications());
    meanwhile();
  } else {
    // The action carries no viewer, which leaves the store without a member.
    store.dispatch({ type: UPDATED_VIEWER });
  }
  const navigation = renderOverHome({ name: 'Activity', screens: { Activity }, others, store });
  await settle();
  return { store, navigation };
}

/**
 * The async variant lets promises resolve between timers, so answers that arrive within 200 ms are
 * handled too. `act` applies the state updates they cause.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(200));

async function press(text: string | RegExp) {
  // A text may occur on several cards; the first one is pressed. If there is none, `getAllByText`
  // throws and the test fails.
  fireEvent.press(screen.getAllByText(text)[0]!);
  await settle();
}

const refresh = async () => {
  // Calls the handler directly, as no pull gesture is simulated.
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await settle();
};

/**
 * Counts from the start of the test, the requests of `open` included, unless the test empties
 * `requests` first.
 */
const asked = ({ requests }: Server, part: string) => requests.filter(({ path }) => path.includes(part));
const lastEvent = () => getLatestHistory()[0];

/** Whether the card with this text is marked as new. */
function isMarked(text: RegExp): boolean {
  // The colour belongs to a view around the text, so the search climbs through the parents until
  // it finds it or reaches the root. Styles may be nested arrays, hence `flatten`.
  for (let node = screen.getByText(text).parent; node; node = node.parent) {
    if (StyleSheet.flatten(node.props.style)?.backgroundColor === '#f2d33c32') return true;
  }
  return false;
}

// Both settings live in shared modules and would otherwise leak into the next test.
afterEach(() => {
  setNotificationPermission('granted');
  setAppState('active');
});

test.each([
  ['mayalim ', 'Profile', { username: 'mayalim' }],
  ['Green Fork ', 'Restaurant', { restaurant: { name: 'Green Fork' } }],
  [/applauded your list/, 'Collection', { collection: { name: 'Tempeh, ranked' } }],
])('a press on "%s" opens the screen %s', async (text, name, params) => {
  const { navigation } = await open(startSandbox(), 'robin');
  await press(text);
  // A partial match: the route may have further params.
  expect(navigation.getCurrentRoute()).toMatchObject({ name, params: { ...params, previousScreen: 'activity' } });
});

test.each([
  [/replied to your comment on the review/, 'Review', 'Midnight shiitake ramen'],
  [/You got a reward/, 'ReviewReward', 'Tempeh rendang'],
])('a press on "%s" opens the screen %s with the review of the %s', async (text, name, dish) => {
  const server = startSandbox();
  const { navigation } = await open(server, 'robin');
  await press(text);
  const route = navigation.getCurrentRoute();
  const { review } = route?.params as { review: { _id: string } };
  expect(route?.name).toBe(name);
  // The route holds only a review, so its dish is looked up in the world to prove that the right
  // review was opened.
  expect(server.world.reviews.get(review._id)?.dish).toBe(server.world.dishes.named(dish)._id);
});

test('new notifications are marked until the viewer leaves the screen', async () => {
  const server = startSandbox();
  // Starts above zero, so that the 0 expected below proves that opening the screen clears the
  // badge.
  pushRecord.badgeCount = 3;
  const { store, navigation } = await open(server, 'robin');
  const lastVisit = selectViewer(store.getState()).checkedNotification;
  expect(pushRecord.badgeCount).toBe(0);
  expect(isMarked(/kenji/)).toBe(true);
  expect(isMarked(/amelie/)).toBe(false);
  // The server already has a new date for the last visit, while the store still holds the earlier
  // one.
  expect(server.world.people.named('robin').checkedNotification).not.toBe(lastVisit);
  expect(selectViewer(store.getState()).checkedNotification).toBe(lastVisit);

  // Emptied so that the count below covers only what leaving the screen causes.
  server.requests.length = 0;
  // What was seen is not new again, whatever the phone's clock says.
  jest.setSystemTime(Date.parse(lastVisit!) - 86_400_000);
  // The clock now stands one day (86,400,000 ms) before the last visit, so a date taken from the
  // phone would make old notifications new again.
  act(() => navigation.navigate('Review'));
  await settle();
  expect(asked(server, 'actions/query')).toHaveLength(1);
  act(() => navigation.goBack());
  expect(isMarked(/kenji/)).toBe(false);
});

test('posts shown in notifications are counted as impressions', async () => {
  // Gives the notification views a position and a size, so that they can count as seen.
  placeViews('notification', { top: 100, left: 0, width: 200, height: 40 });
  const { store } = await open(startSandbox(), 'robin');
  const ids = { reviewId: expect.any(String), dishId: expect.any(String) };
  expect(selectImpressions(store.getState())[0]).toMatchObject({ screen: 'activity', ...ids });
});

test('pulling the list down twice sends one request, for notifications since the last visit', async () => {
  const server = startSandbox();
  const robin = server.world.people.named('robin');
  const dates = server.world.notifications
    .filter(({ receiver }) => receiver === robin._id)
    .map(({ createdAt }) => createdAt);
  // The dates are sorted as text, and the last one is taken as the newest. With the last visit set
  // to it, no notification is new.
  const lastVisit = dates.sort().at(-1)!;
  robin.checkedNotification = lastVisit;
  await open(server, 'robin');
  expect(isMarked(/kenji/)).toBe(false);

  server.requests.length = 0;
  // Not awaited, so the second pull comes while the first request is still under way.
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await refresh();
  // One millisecond after the last visit, so the newest known notification is not sent again: a
  // visit at 1000 gives "1001". Comparing with a list of one element checks the number of requests
  // as well.
  const from = String(Date.parse(lastVisit) + 1);
  expect(asked(server, 'actions/query').map(({ query }) => query.from)).toEqual([from]);
});

test('pulling the list down adds new notifications, even without a last visit', async () => {
  const server = startSandbox();
  const robin = server.world.people.named('robin');
  robin.checkedNotification = undefined;
  await open(server, 'robin');
  const [row] = server.world.notifications.filter(({ type }) => type === 'followSuccess');
  // A copy with its own id and sender; the other fields, such as the receiver, stay the same.
  server.world.notifications.add({ ...row!, _id: 'new', sender: server.world.people.named('lucia')._id });
  await refresh();
  expect(screen.getByText('lucia ')).toBeOnTheScreen();
  // Without a last visit there is no date to start from, so the request must leave `from` out.
  expect(asked(server, 'actions/query').at(-1)?.query).not.toHaveProperty('from');
});

test('a member’s first notification appears without pulling down', async () => {
  const server = startSandbox();
  const { notifications: news } = server.world;
  // A copy, because the loop removes entries from the collection itself.
  const rows = [...news];
  for (const { _id } of rows) news.remove(_id);
  // The row returns after the fetch in `open` but before rendering, so it can only appear if the
  // screen asks the server again.
  await open(server, 'robin', () => news.add(rows[0]!));
  expect(screen.getByText(/kenji/)).toBeOnTheScreen();
});

test('a card stays when its post was deleted, and a damaged notification does not hide the others', async () => {
  const server = startSandbox();
  const { world } = server;
  const [reply] = world.notifications.filter(({ type }) => type === 'replyReviewSuccess');
  const [follow] = world.notifications.filter(({ type }) => type === 'followSuccess');
  // Three kinds of damage: the reply loses its post and its sender, and the follow loses its type.
  // The reply must still show but lead nowhere, and the reward card proves that the rest of the
  // list survives.
  world.reviews.remove(reply!.review!);
  world.people.remove(reply!.sender);
  Object.assign(follow!, { type: null });
  const { navigation } = await open(server, 'robin');
  await press(/replied to your comment on the post : Only before seven/);
  expect(navigation.getCurrentRoute()?.name).toBe('Activity');
  expect(screen.getByText(/You got a reward/)).toBeOnTheScreen();
});

test.each(['actions/query', 'users/minimal'])('a member can retry after a failed request to %s', async (path) => {
  const server = startSandbox();
  server.refuse({ path, status: 500 });
  // The session comes from storage here, because `open` without a name does not log in.
  // `retryFetchViewer` then loads the viewer, which lets the second case fail at that step.
  await setItem('token', server.tokenOf('robin'));
  await setItem('username', 'robin');
  const { store } = await open(server);
  await act(() => store.dispatch(users.retryFetchViewer()));
  await waitFor(() => expect(screen.getByText('An unexpected error has occurred.')).toBeOnTheScreen());
  server.comeBack();
  await press('Retry');
  await waitFor(() => expect(screen.getByText('kenji ')).toBeOnTheScreen());
});

test('new notifications are still marked after a retry', async () => {
  const server = startSandbox();
  server.refuse({ path: 'actions/query', status: 500 });
  await setItem('token', server.tokenOf('robin'));
  await setItem('username', 'robin');
  // With a name, the refused fetch already happens inside `open`, so the screen starts without
  // notifications.
  await open(server, 'robin');
  server.comeBack();
  await press('Retry');
  await waitFor(() => expect(isMarked(/kenji/)).toBe(true));
});

test('a visitor can turn on notifications in the settings, and is asked for permission on return', async () => {
  const server = startSandbox();
  setNotificationPermission('blocked');
  await open(server);
  await press('Turn on notifications');
  expect(openedSettings.at(-1)).toContain('Notifications');
  // The app has to leave the foreground first; otherwise `active` would not be a change.
  act(() => setAppState('background'));
  setNotificationPermission('denied', 'granted');
  act(() => setAppState('active'));
  await settle();
  expect(screen.getByText(/will appear here/)).toBeOnTheScreen();
  expect(screen.queryByText('Turn on notifications')).toBeNull();
  // A visitor has no record in which a visit could be noted, so no such request may be sent.
  expect(asked(server, 'checkedNotification')).toHaveLength(0);
});

test('card buttons follow a member, share a donation and invite friends', async () => {
  const server = startSandbox();
  const { world } = server;
  const kinds = ['followSuccess', 'redeemAnimalSuccessGrouped', 'userReferralSuccess'];
  // Leaves one kind of card for each button, so that `press`, which takes the first match, finds
  // the intended one. The loop runs over a copy because it removes entries.
  for (const { _id, type } of [...world.notifications]) if (!kinds.includes(type)) world.notifications.remove(_id);
  await open(server, 'robin');

  await press('Follow');
  expect(screen.getByText('Following')).toBeOnTheScreen();
  expect(world.people.named('robin').followedUsers).toContain(world.people.named('amelie')._id);
  expect(lastEvent()).toMatchObject({ event: 'follow user', data: { screen_name: 'activity', username: 'amelie' } });
  await press('Following');
  expect(lastEvent()).toMatchObject({ event: 'unfollow user', data: { screen_name: 'activity', username: 'amelie' } });
  // Checked after the unfollow, so the single call shows that only the follow is reported to
  // marketing.
  expect(marketingRecorder.calls.filter(({ given }) => given[0] === 'follow_user')).toHaveLength(1);

  await press('Share');
  expect(sharedContents.at(-1)?.content.message).toContain('/challenge/just-donated');
  expect(lastEvent()).toMatchObject({ event: 'share donation', data: { donation_amount: 8.5, partner_count: 2 } });

  await press('Refer more');
  expect(sharedContents.at(-1)?.content.message).toContain('Use my code ROBIN');
});
