import { logIn as seedViewer } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';
import { waitFor } from '@testing-library/react-native';

import { patience } from '@/api/doubt';
import { setDefaultAuthorization } from '@/api/http';
import { endSession } from '@/api/session/session';
import { DEFAULT_AVATARS } from '@/app/constants/defaultAvatars';
import { getItem, setItem } from '@/app/storage';
import { setAppState } from '@/platform/appState.web';
import { shownDialogs } from '@/platform/dialogs.web';
import { restarts } from '@/platform/restart.web';
import { selectIsSaved } from '@/state/collections/selectors';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';

import { api } from './queries';
import { services } from './services';

const { users } = services;

async function storeLogIn(server: ReturnType<typeof startSandbox>, username = 'robin') {
  const token = server.tokenOf(username);
  await setItem('token', token);
  await setItem('username', username);
  setDefaultAuthorization(token);
  return { token, username };
}

const asked = (server: ReturnType<typeof startSandbox>, part: string) =>
  server.requests.filter(({ path }) => path.includes(part)).length;

/** Lets answers arrive that need no timer. */
const settle = async () => {
  for (let turn = 0; turn < 50; turn++) await new Promise((resolve) => setImmediate(resolve));
};

afterEach(() => {
  endSession();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('the member’s record is read at the start, and stored with later changes for an offline start', async () => {
  const server = startSandbox();
  const request = await storeLogIn(server);
  const store = makeStore();
  await store.dispatch(users.initializeUser({ ...request, languageCode: 'en', appLanguage: 'en' }));
  expect(selectViewer(store.getState()).username).toBe('robin');
  expect(store.getState().users.initialized.initialized).toBe(true);
  const { _id = '', description: original } = selectViewer(store.getState());
  await store.dispatch(users.update({ _id, value: { description: 'Soup first' }, original }));

  server.goOffline();
  const nextStart = makeStore();
  await nextStart.dispatch(users.initializeUser({ ...request, languageCode: 'en', appLanguage: 'en' }));
  expect(selectViewer(nextStart.getState())).toMatchObject({ username: 'robin', description: 'Soup first' });
});

test('a member stays logged in when their stored record cannot be used', async () => {
  const request = await storeLogIn(startSandbox());
  await setItem('viewer', { _id: 'robin', username: 'robin' });
  const store = makeStore();
  await store.dispatch(users.initializeUser(request));
  expect(selectViewer(store.getState()).username).toBe('robin');
});

test('on a slow connection, the stored record is used after 2.5 seconds, until the answer arrives', async () => {
  const server = startSandbox();
  const request = await storeLogIn(server);
  await makeStore().dispatch(users.initializeUser(request));
  server.world.people.named('robin').description = 'Renewed elsewhere';
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  server.beSlow(20_000);
  const store = makeStore();
  void store.dispatch(users.initializeUser(request));
  const seen: unknown[] = [];
  for (const pause of [2499, 1, 17_500]) {
    await settle();
    jest.advanceTimersByTime(pause);
    await settle();
    const { username, description } = selectViewer(store.getState());
    seen.push([username, description === 'Renewed elsewhere', store.getState().currencyCode.currencyCode]);
  }
  expect(seen).toEqual([
    [undefined, false, 'USD'],
    ['robin', false, 'SGD'],
    ['robin', true, 'SGD'],
  ]);
});

test('a failed read of the member is repeated after 5 and 10 seconds, and when the app returns to the foreground', async () => {
  const server = startSandbox();
  const request = await storeLogIn(server);
  const store = makeStore();
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  server.goOffline();
  void store.dispatch(users.initializeUser(request));
  await settle();
  const tries = () => asked(server, '/users/minimal/robin');
  expect(tries()).toBe(1);
  expect(store.getState().users).toMatchObject({ viewer: { error: true }, initialized: { initialized: true } });

  for (const [pause, count] of [
    [4999, 1],
    [1, 2],
    [9999, 2],
    [1, 3],
  ] as const) {
    jest.advanceTimersByTime(pause);
    await settle();
    expect(tries()).toBe(count);
  }

  // Three quick presses of a retry button send one request at once, and one chain of retries follows it.
  for (let press = 0; press < 3; press += 1) await store.dispatch(users.retryFetchViewer());
  for (const [pause, count] of [
    [0, 4],
    [4999, 4],
    [1, 5],
    [9999, 5],
    [1, 6],
  ] as const) {
    jest.advanceTimersByTime(pause);
    await settle();
    expect(tries()).toBe(count);
  }

  server.comeBack();
  setAppState('background');
  setAppState('active');
  await settle();
  expect(selectViewer(store.getState()).username).toBe('robin');
});

test('the member’s record does not change when reading it again fails offline', async () => {
  const server = startSandbox();
  const request = await storeLogIn(server);
  const store = makeStore();
  await store.dispatch(users.initializeUser(request));
  const { _id } = selectViewer(store.getState());
  store.dispatch({ type: 'UPDATED_USERS', _id: _id!, value: { name: 'Robin T.' } });

  const seen = new Set<string | undefined>();
  store.subscribe(() => seen.add(selectViewer(store.getState()).name));
  server.goOffline();
  await store.dispatch(users.fetchViewer(request));
  expect([...seen]).toEqual(['Robin T.']);
});

test('the member’s saved items are read once at the start, and again after a failure', async () => {
  const server = startSandbox();
  const request = await storeLogIn(server);
  const own = server.world.collections.find(
    ({ user, items }) => user === server.world.people.named('robin')._id && items.length > 0,
  )!;
  const [{ type, entity }] = own.items as [(typeof own.items)[number]];
  const store = makeStore();
  const isSaved = () => selectIsSaved(store.getState(), type, entity);
  server.refuse({ path: 'v1/collections', status: 500, times: 1 });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  void store.dispatch(users.initializeUser(request));
  await settle();
  expect(isSaved()).toBe(false);
  jest.advanceTimersByTime(5000);
  await settle();
  expect(isSaved()).toBe(true);

  await store.dispatch(users.fetchViewer(request));
  await settle();
  expect(asked(server, 'v1/collections')).toBe(2);
});

test('a log-out while the member is being read leaves no record in the store or the storage', async () => {
  const server = startSandbox();
  const request = await storeLogIn(server);
  const store = makeStore();
  server.beSlow(10);
  void store.dispatch(users.initializeUser(request));
  await new Promise((resolve) => setTimeout(resolve, 5));
  await store.dispatch(services.auth.logOut());
  await new Promise((resolve) => setTimeout(resolve, 60));

  expect(selectViewer(store.getState())._id).toBeUndefined();
  expect(await getItem('viewer')).toBeUndefined();
});

/** Starts the app for a member who has not set a home country. */
async function startWithoutHome() {
  const server = startSandbox();
  const request = await storeLogIn(server);
  const robin = server.world.people.named('robin');
  robin.homeCountryCode = '';
  const store = makeStore();
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  void store.dispatch(services.location.loadLocation());
  void store.dispatch(users.initializeUser(request));
  await settle();
  return { server, store, robin };
}

test('a missing home country is filled in from the location look-up, and never with an empty value', async () => {
  const { server, store } = await startWithoutHome();
  expect(asked(server, 'locations/ip')).toBe(0);
  jest.advanceTimersByTime(2000);
  await settle();

  const bodies = server.requests.filter(({ path }) => path.endsWith('update/bio')).map(({ body }) => body);
  expect(bodies).toContainEqual({ homeCountryCode: store.getState().location.country.countryCode });
  expect(selectViewer(store.getState()).homeCountryCode).toBeTruthy();
  expect(server.requests.find(({ path }) => path.endsWith('locations/ip'))?.body).toMatchObject({ success: true });
});

test.each([
  ['before the app guesses it', 0],
  ['while the app’s guess is being saved', 2000],
])('a home country chosen %s is not overwritten', async (_, moment) => {
  const { server, store, robin } = await startWithoutHome();
  server.refuse({ path: 'update/bio', takes: 500, times: 1 });
  jest.advanceTimersByTime(moment);
  await settle();
  const value = { homeCountryCode: 'JP' };
  void store.dispatch(users.update({ _id: robin._id, original: '', value }));
  for (let steps = 0; steps < 8; steps += 1) {
    jest.advanceTimersByTime(500);
    await settle();
  }
  expect([robin.homeCountryCode, selectViewer(store.getState()).homeCountryCode]).toEqual(['JP', 'JP']);
});

const trouble: Record<string, (server: ReturnType<typeof startSandbox>) => void> = {
  refuses: (server) => server.refuse({ path: /bio|follow$/, status: 200, body: { success: false } }),
  'is out of reach': (server) => server.goOffline(),
};

test.each(Object.keys(trouble))('when the server %s, an unfollow shows at once and is reverted', async (how) => {
  const server = startSandbox();
  const store = makeStore();
  const { _id: viewerID } = seedViewer(server, store);
  const { _id: userID } = server.world.people.named('kenji');
  const isFollowed = () => store.getState().follows.followStatus[userID];

  await store.dispatch(users.follow({ userID, viewerID, isFollowing: false }));
  expect(isFollowed()).toBe(true);

  trouble[how]!(server);
  const unfollow = store.dispatch(users.follow({ userID, viewerID, isFollowing: true }));
  expect(isFollowed()).toBe(false);
  await unfollow;
  expect(isFollowed()).toBe(true);
});

test.each(Object.keys(trouble))(
  'when the server %s, a changed field gets its old value back without waiting',
  async (how) => {
    const server = startSandbox();
    const store = makeStore();
    const { _id, name } = seedViewer(server, store);
    trouble[how]!(server);
    await store.dispatch(users.update({ _id, original: name, value: { name: 'Somebody' } }));
    expect(selectViewer(store.getState()).name).toBe(name);
    expect(store.getState().users.viewer.isLoading).toBe(false);
    // Waiting for a doubt would take several reads.
    expect(asked(server, 'users/minimal')).toBe(1);
  },
);

test('changes to the member’s own profile stay while reads are stale', async () => {
  const server = startSandbox();
  const store = makeStore();
  const { _id, username } = seedViewer(server, store);
  const { _id: userID } = server.world.people.named('kenji');
  const readAgain = async () => {
    await store.dispatch(users.fetchUser(_id));
    await store.dispatch(api.endpoints.getUser.initiate({ id: _id }, { forceRefetch: true, subscribe: false }));
    await settle();
  };
  await readAgain();
  server.beBehind(8000);
  const changes = { description: 'Soup first', receivesEmails: false };
  for (const [field, value] of Object.entries(changes)) {
    const original = selectViewer(store.getState())[field as keyof typeof changes];
    await store.dispatch(users.update({ _id, original, value: { [field]: value } }));
  }
  const avatar = DEFAULT_AVATARS.omnivore;
  await store.dispatch(users.setDefaultAvatar({ avatar, viewerID: _id }));
  const language = 'en';
  await store.dispatch(users.updateUsername({ _id, newUsername: 'wren', oldUsername: username, language }));
  store.dispatch(users.updateCheckedNotificationDate({ viewerID: _id }));
  const { checkedNotification } = selectViewer(store.getState());
  await settle();
  await readAgain();
  expect(selectViewer(store.getState())).toMatchObject({ ...changes, avatar, username: 'wren', checkedNotification });

  await store.dispatch(users.updateBlockedUsers({ viewerID: _id, userID }));
  await readAgain();
  expect(selectViewer(store.getState()).blockedUsers).toEqual([userID]);
});

test('a setting that is changed back stays so, even if the response is lost', async () => {
  jest.replaceProperty(patience, 'untilOver', 15_000);
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const server = startSandbox();
  const store = makeStore();
  const { _id } = seedViewer(server, store);
  const turn = async (receivesEmails: boolean) => {
    let isOver = false;
    const change = store.dispatch(users.update({ _id, original: !receivesEmails, value: { receivesEmails } }));
    void change.finally(() => (isOver = true));
    while (!isOver) {
      await settle();
      jest.advanceTimersByTime(1000);
    }
    return change;
  };
  await turn(false);
  server.refuse({ path: 'update/bio', status: 0, isDone: true, times: 1 });
  expect([await turn(true), selectViewer(store.getState()).receivesEmails]).toEqual([true, true]);
});

test('a refused block shows a message, and only a successful one restarts the app', async () => {
  const server = startSandbox();
  const store = makeStore();
  const { _id: viewerID } = seedViewer(server, store);
  const { _id: userID } = server.world.people.named('kenji');
  server.refuse({ path: '/block', status: 200, body: { success: false }, times: 1 });
  const before = restarts.count;

  await store.dispatch(users.updateBlockedUsers({ viewerID, userID }));
  expect(shownDialogs.pop()?.title).toBeTruthy();
  expect(restarts.count).toBe(before);

  await store.dispatch(users.updateBlockedUsers({ viewerID, userID }));
  expect(restarts.count).toBe(before + 1);
});

test('a block that seemed to have failed shows once it is known to have succeeded', async () => {
  const server = startSandbox();
  const store = makeStore();
  await store.dispatch(users.initializeUser(await storeLogIn(server)));
  const { _id: viewerID } = selectViewer(store.getState());
  const { _id: userID } = server.world.people.named('kenji');
  server.refuse({ path: '/block', status: 0, takes: 100, times: 1 });
  server.refuse({ path: '/minimal/', status: 0, times: 1 });
  expect(await store.dispatch(users.updateBlockedUsers({ viewerID, userID }))).toBe(false);
  await waitFor(() => expect(selectViewer(store.getState()).blockedUsers).toEqual([userID]));
});

test('an unknown member is marked as not found, not as a failure', async () => {
  const server = startSandbox();
  const store = makeStore();
  await store.dispatch(users.fetchUser('constructor'));
  server.refuse({ path: '/minimal/', status: 200, body: { success: false }, times: 1 });
  await store.dispatch(users.fetchUser('amelie'));
  server.goOffline();
  await store.dispatch(users.fetchUser('kenji'));
  const { userProfiles } = store.getState().users;
  const failed = { isLoading: false, error: true };
  expect(userProfiles).toMatchObject({ constructor: { notFound: true }, amelie: failed, kenji: failed });
  expect(store.getState().reviews.user).toEqual({});
});

test('a setting that seemed to have failed shows the server’s value after the next read', async () => {
  const server = startSandbox();
  const store = makeStore();
  const { _id, receivesEmails } = seedViewer(server, store);
  server.refuse({ path: 'update/bio', status: 0, isDone: true, times: 1 });
  server.refuse({ path: '/minimal/', status: 0 });
  await store.dispatch(users.update({ _id, original: receivesEmails, value: { receivesEmails: !receivesEmails } }));
  expect(selectViewer(store.getState()).receivesEmails).toBe(receivesEmails);
  server.comeBack();
  await new Promise((resolve) => setTimeout(resolve, 5));
  await store.dispatch(users.fetchUser(_id));
  expect(selectViewer(store.getState()).receivesEmails).toBe(!receivesEmails);
});
