import { waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { endSession } from '@/api/session/session';
import { getItem, setItem } from '@/app/storage';
import { flashStore } from '@/components/flash/showFlashMessage';
import { shownDialogs } from '@/platform/dialogs.web';
import { writeFile } from '@/platform/files.web';
import type { ViewerRecord } from '@/state/records/user';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';

import { services } from '../services';

const { users } = services;

let server: Sandbox;
let store: ReturnType<typeof makeStore>;
let viewer: ViewerRecord;

beforeEach(() => {
  shownDialogs.length = 0;
  server = startSandbox();
  store = makeStore();
  viewer = logIn(server, store);
});
afterEach(endSession);

const state = () => store.getState();
const refuse = (path: string) => server.refuse({ path, status: 200, body: { success: false }, times: 1 });

test('a member is logged out only after the server has deleted their account, and can retry', async () => {
  const again = jest.fn();
  const reasons = { deleteReason: 'other', reasonText: '', language: 'en', handleDeleteAccount: again } as const;
  const deletion = () => store.dispatch(users.deleteAccount({ viewer, ...reasons }));

  refuse(viewer._id);
  await deletion();
  shownDialogs[0]?.press('Try again');
  expect(again).toHaveBeenCalledTimes(1);

  server.goOffline();
  await deletion();
  shownDialogs[0]?.press('Try again');
  expect(again).toHaveBeenCalledTimes(2);
  expect(selectViewer(state())._id).toBe(viewer._id);

  server.comeBack();
  await deletion();
  expect(shownDialogs).toMatchObject([{ title: 'Account deleted', cancelable: false }]);
  expect(selectViewer(state())).toEqual({});
  expect(server.world.people.get(viewer._id)?.isGone).toBe(true);
});

test('deleting a renamed member’s account does not delete that of whoever has the old name now', async () => {
  const { people } = server.world;
  Object.assign(people.named('robin'), { username: 'robina' });
  Object.assign(people.named('kenji'), { username: 'robin' });
  const reasons = { deleteReason: 'other', language: 'en', handleDeleteAccount: jest.fn() } as const;
  await store.dispatch(users.deleteAccount({ viewer, ...reasons }));
  expect([people.get(viewer._id)?.isGone, people.named('robin').isGone]).toEqual([true, undefined]);
});

test('after two quick renames, the later name counts on the phone and on the server', async () => {
  const rename = (newUsername: string) =>
    store.dispatch(users.updateUsername({ _id: viewer._id, newUsername, oldUsername: 'robin', language: 'en' }));
  server.refuse({ path: 'update/username', status: 200, late: 60, times: 1 });
  await Promise.all([rename('first'), rename('second')]);
  const names = [selectViewer(state()).username, server.world.people.get(viewer._id)?.username];
  expect([...names, await getItem('username')]).toEqual(['second', 'second', 'second']);
});

test('the callback for the chat is called even if the server refuses to unblock a member', async () => {
  const { _id: id, streamId } = server.world.people.named('kenji');
  const lift = jest.fn();
  server.world.people.named('robin').blockedUsers = [id];
  refuse('/unblock');
  expect(await store.dispatch(users.unblockBlockedUsers({ viewer, user: { id }, callback: lift }))).toBe(false);
  expect(lift).toHaveBeenCalledWith(viewer.streamId, streamId);
});

test('a new username shows only after the server has accepted it', async () => {
  const rename = (newUsername: string) =>
    store.dispatch(users.updateUsername({ _id: viewer._id, newUsername, oldUsername: 'robin', language: 'en' }));
  await rename('kenji');
  expect(shownDialogs[0]?.title).toMatch(/^There was an error updating your username/);
  expect(state().users.viewer.isLoading).toBe(false);
  expect(selectViewer(state()).username).toBe('robin');

  await rename('robin-tan');
  expect(selectViewer(state()).username).toBe('robin-tan');
  expect(await getItem('username')).toBe('robin-tan');
  expect(flashStore.get()?.renderCustomContent).toBeDefined();
});

test('a new avatar shows only after the server has accepted it, and a log-out cancels its upload', async () => {
  const setAvatar = (avatar: string) => store.dispatch(users.setDefaultAvatar({ avatar, viewerID: viewer._id }));
  refuse('update/avatar');
  await setAvatar('https://images.example/refused.png');
  expect(state().users.avatarStatus).toMatchObject({ isLoading: false, error: true });
  expect(flashStore.get()?.message).toMatch(/^There was a problem updating your photo/);
  // The error stays when the old photo is received again.
  store.dispatch({ type: 'RECEIVED_VIEWER', data: viewer });
  expect(state().users.avatarStatus.error).toBe(true);
  expect(selectViewer(state()).avatar).toBe(viewer.avatar);

  const photo = { tempID: 1, path: 'file:///me.png', type: 'image/png' };
  writeFile(photo.path, new Blob(['portrait'], { type: photo.type }));
  await store.dispatch(users.updateAvatar({ photo, viewerID: viewer._id }));
  expect(selectViewer(state()).avatar).toMatch(/\/public$/);

  server.refuse({ path: 'upload-image', late: 100 });
  void store.dispatch(users.updateAvatar({ photo, viewerID: viewer._id }));
  await waitFor(() => expect(server.requests.at(-1)?.path).toMatch(/upload-image/));
  expect(state().users.avatarStatus.isLoading).toBe(true);
  await store.dispatch(services.auth.logOut());
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect([state().users.avatarStatus, flashStore.get()]).toEqual([expect.objectContaining({ error: false }), null]);
});

test('a log-in from a referral is stored with the server’s username for it, not with the given one', async () => {
  await setItem('viewer', [null, viewer]);
  const request = { username: 'robin', token: server.tokenOf('kenji') };
  server.refuse({ path: 'users/minimal', status: 500, times: 1 });
  await store.dispatch(users.referredLoginAndFollow(request));
  expect(await getItem('username')).toBe('kenji');
  expect(selectViewer(state())).toEqual({});

  await expect(store.dispatch(users.referredLoginAndFollow({ ...request, token: 'made up' }))).rejects.toThrow();
  expect(await getItem('token')).toBe(request.token);
});

test('a location look-up that ends after a log-out does not change the next member’s profile', async () => {
  server.world.people.named('robin').homeCountryCode = '';
  server.beSlow(60);
  const lookup = store.dispatch(services.location.setLocationFromIPInStore());
  await waitFor(() => expect(server.requests).toHaveLength(1));
  server.comeBack();
  await store.dispatch(users.initializeUser({ username: 'robin', token: server.tokenOf('robin') }));
  await store.dispatch(services.auth.logOut());
  logIn(server, store, 'kenji');
  await lookup;
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(server.requests.filter(({ path }) => /locations\/ip|update\/bio/.test(path))).toEqual([]);
});
