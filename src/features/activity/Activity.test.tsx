import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList, StyleSheet } from 'react-native';

import { setItem } from '@/app/storage';
import { setAppState } from '@/platform/appState.web';
import { placeViews } from '@/platform/intersection.web';
import { setNotificationPermission } from '@/platform/notificationPermission.web';
import { openedSettings } from '@/platform/settingsPage';
import { sharedContents } from '@/platform/share.web';
import { notifications } from '@/services/notifications';
import { HANDLE_TOKEN } from '@/state/app/actionTypes';
import { selectImpressions } from '@/state/impressions/selectors';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';
import { UPDATED_VIEWER } from '@/state/users/actionTypes';
import { getLatestHistory } from '@/tracking/analytics';
import { logIn } from '@test/logIn';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { Activity } from './Activity';

// So that animations run inside `act`.
jest.useFakeTimers();

const { Navigator, Screen } = createStackNavigator();
const Other = () => null;
const others = ['Article', 'Brand', 'Collection', 'Profile', 'Restaurant', 'Review', 'ReviewReward'];

type Server = ReturnType<typeof startSandbox>;

/** The list as it looks to robin, or to a visitor. */
async function open(server: Server, username?: string) {
  const store = makeStore();
  if (username) {
    logIn(server, store, username);
    store.dispatch({ type: HANDLE_TOKEN, token: server.tokenOf(username) });
    await store.dispatch(notifications.fetchNotifications());
  } else {
    store.dispatch({ type: UPDATED_VIEWER });
  }
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  renderWithStore(
    <NavigationContainer ref={navigation}>
      <Navigator screenOptions={{ animation: 'none', headerShown: false }}>
        <Screen component={Activity} name="Activity" />
        {others.map((name) => (
          <Screen component={Other} key={name} name={name} />
        ))}
      </Navigator>
    </NavigationContainer>,
    store,
  );
  await settle();
  return { store, navigation };
}

const settle = () => act(() => jest.advanceTimersByTimeAsync(200));

async function press(text: string | RegExp) {
  fireEvent.press(screen.getAllByText(text)[0]!);
  await settle();
}

const refresh = async () => {
  act(() => screen.UNSAFE_getByType(FlatList).props.onRefresh());
  await settle();
};

const asked = ({ requests }: Server, part: string) => requests.filter(({ path }) => path.includes(part));
const lastEvent = () => getLatestHistory()[0];

/** Whether a card stands out. */
function isMarked(text: RegExp): boolean {
  for (let node = screen.getByText(text).parent; node; node = node.parent) {
    if (StyleSheet.flatten(node.props.style)?.backgroundColor === '#f2d33c32') return true;
  }
  return false;
}

afterEach(() => {
  setNotificationPermission('granted');
  setAppState('active');
});

test.each([
  ['mayalim ', 'Profile', { username: 'mayalim' }],
  ['Green Fork ', 'Restaurant', { restaurant: { name: 'Green Fork' } }],
  [/replied to your comment on the review/, 'Review', { review: { dish: { name: 'Midnight shiitake ramen' } } }],
  [/You got a reward/, 'ReviewReward', { review: { dish: { name: 'Tempeh rendang' } } }],
  [/applauded your list/, 'Collection', { collection: { name: 'Tempeh, ranked' } }],
])('a press on "%s" opens the screen %s', async (text, name, params) => {
  const { navigation } = await open(startSandbox(), 'robin');
  await press(text);
  expect(navigation.getCurrentRoute()).toMatchObject({ name, params: { ...params, previousScreen: 'activity' } });
});

test('what came in since the last visit is marked until the viewer leaves', async () => {
  const server = startSandbox();
  const { store, navigation } = await open(server, 'robin');
  const lastVisit = selectViewer(store.getState()).checkedNotification;
  expect(isMarked(/kenji/)).toBe(true);
  expect(isMarked(/amelie/)).toBe(false);
  expect(server.world.people.named('robin').checkedNotification).not.toBe(lastVisit);
  expect(selectViewer(store.getState()).checkedNotification).toBe(lastVisit);

  act(() => navigation.navigate('Review'));
  await settle();
  act(() => navigation.goBack());
  expect(isMarked(/kenji/)).toBe(false);
});

test('posts that cards show to the viewer count as seen', async () => {
  placeViews('notification', { top: 100, left: 0, width: 200, height: 40 });
  const { store } = await open(startSandbox(), 'robin');
  const ids = { reviewId: expect.any(String), dishId: expect.any(String) };
  expect(selectImpressions(store.getState())[0]).toMatchObject({ screen: 'activity', ...ids });
});

test('pulling the list down brings what is new, also to somebody who has never looked', async () => {
  const server = startSandbox();
  const robin = server.world.people.named('robin');
  robin.checkedNotification = undefined;
  await open(server, 'robin');
  const [row] = server.world.notifications.filter(({ type }) => type === 'followSuccess');
  server.world.notifications.add({ ...row!, _id: 'new', sender: server.world.people.named('lucia')._id });
  await refresh();
  expect(screen.getByText('lucia ')).toBeOnTheScreen();
  expect(asked(server, 'actions/query').at(-1)?.query).not.toHaveProperty('from');
});

test('a deleted record costs its card a part, a damaged one only itself', async () => {
  const server = startSandbox();
  const { world } = server;
  const [reply] = world.notifications.filter(({ type }) => type === 'replyReviewSuccess');
  const [follow] = world.notifications.filter(({ type }) => type === 'followSuccess');
  world.reviews.remove(reply!.review!);
  world.people.remove(reply!.sender);
  Object.assign(follow!, { type: null });
  const { navigation } = await open(server, 'robin');
  await press(/replied to your comment on the post : Only before seven/);
  expect(navigation.getCurrentRoute()?.name).toBe('Activity');
  expect(screen.getByText(/You got a reward/)).toBeOnTheScreen();
});

test('a list that cannot be fetched can be tried again', async () => {
  const server = startSandbox();
  server.refuse({ path: 'actions/query', status: 500 });
  await open(server, 'robin');
  expect(screen.getByText('An unexpected error has occurred.')).toBeOnTheScreen();
  server.comeBack();
  await setItem('token', server.tokenOf('robin'));
  await setItem('username', 'robin');
  await press('Retry');
  await waitFor(() => expect(screen.getByText('kenji ')).toBeOnTheScreen());
});

test('a visitor is offered notifications, and asked again on the way back from the settings', async () => {
  const server = startSandbox();
  setNotificationPermission('blocked');
  await open(server);
  await press('Turn on notifications');
  expect(openedSettings.at(-1)).toContain('Notifications');
  act(() => setAppState('background'));
  setNotificationPermission('denied', 'granted');
  act(() => setAppState('active'));
  await settle();
  expect(screen.getByText(/will appear here/)).toBeOnTheScreen();
  expect(screen.queryByText('Turn on notifications')).toBeNull();
  expect(asked(server, 'checkedNotification')).toHaveLength(0);
});

test('the buttons of a card follow, share a donation and invite', async () => {
  const server = startSandbox();
  const { world } = server;
  const kinds = ['followSuccess', 'redeemAnimalSuccessGrouped', 'userReferralSuccess'];
  for (const { _id, type } of [...world.notifications]) if (!kinds.includes(type)) world.notifications.remove(_id);
  await open(server, 'robin');

  await press('Follow');
  expect(screen.getByText('Following')).toBeOnTheScreen();
  expect(world.people.named('robin').followedUsers).toContain(world.people.named('amelie')._id);
  expect(lastEvent()).toMatchObject({ event: 'follow user', data: { screen_name: 'activity', username: 'amelie' } });

  await press('Share');
  expect(sharedContents.at(-1)?.content.message).toContain('/challenge/just-donated');
  expect(lastEvent()).toMatchObject({ event: 'share donation', data: { donation_amount: 8.5, partner_count: 2 } });

  await press('Refer more');
  expect(sharedContents.at(-1)?.content.message).toContain('Use my code ROBIN');
});
