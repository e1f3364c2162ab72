import { openConversation, read, say } from '@sandbox/chat/talk';
import { unreadIn } from '@sandbox/chat/unread';
import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';
import { waitFor } from '@testing-library/react-native';

import { getItem, setItem } from '@/app/storage';
import { chat } from '@/platform/chat/chat';
import type { StreamClient } from '@/platform/chat/StreamClient';
import { leaveSession } from '@/services/session/memberSession';
import { users } from '@/services/users';
import { selectIsStreamChatConnected } from '@/state/streamChat/selectors';
import { makeStore } from '@/state/store';

import { finishBlocks, isBlockDue, noteBlock } from './blocks';
import { connectToFinishBlocks, keepChatConnected, updateChatConnection } from './connection';
import { markRead, refreshUnreadTotal } from './unread';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;
let leave: () => void;

const isConnected = () => selectIsStreamChatConnected(store.getState());
const badge = () => store.getState().messaging.unreadCount;
const person = (username: string) => server.world.people.named(username);
const idOf = (username: string) => person(username).streamId;
const asked = (path: string) => server.requests.filter((request) => request.path.endsWith(path));
const conversationWith = (username: string) => openConversation(server.world, [idOf('robin'), idOf(username)]);

async function connect() {
  leave = store.dispatch(keepChatConnected());
  await waitFor(() => expect(isConnected()).toBe(true));
}

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  logIn(server, store);
});
afterEach(async () => {
  leave();
  await waitFor(() => expect(chat.userId).toBeUndefined());
});

test('components share one connection to the chat, which closes when the last one leaves', async () => {
  await connect();
  const leaveToo = store.dispatch(keepChatConnected());
  leave();
  leave();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(isConnected()).toBe(true);
  expect([asked('/connect').length, asked('/auth/token').length]).toEqual([1, 1]);
  leaveToo();
  await waitFor(() => expect(isConnected()).toBe(false));
  expect(server.world.chat.lines.of(idOf('robin'))).toEqual([]);
});

test('after the chat service has refused to connect, the app tries again by itself', async () => {
  server.refuse({ path: 'auth/token', status: 500 });
  leave = store.dispatch(keepChatConnected());
  await waitFor(() => expect(asked('/auth/token').length).toBeGreaterThan(1));
  await waitFor(() => expect(chat.userId).toBeUndefined());
  expect(isConnected()).toBe(false);
  server.comeBack();
  await waitFor(() => expect(isConnected()).toBe(true));
});

test('the badge shows the number of unread messages, and keeps it when counting fails', async () => {
  await connect();
  await waitFor(() => expect(badge()).toBe(3));
  say(server.world, conversationWith('jonas_b'), { author: idOf('jonas_b'), text: 'Guten Morgen' });
  await waitFor(() => expect(badge()).toBe(4));
  server.refuse({ path: '/stream/channels', status: 500 });
  await store.dispatch(refreshUnreadTotal());
  expect(badge()).toBe(4);
  server.comeBack();

  const [first, ...others] = await chat.findChannels('unread', 0);
  for (const channel of others) await channel.markRead();
  await waitFor(() => expect(badge()).toBe(first!.getState().unread));
  // The connection closes before the service can send the new total.
  server.beSlow(50);
  const reading = store.dispatch(markRead(first!));
  leave();
  await reading;
  expect(badge()).toBe(0);
  expect(await getItem('streamUnreadCount')).toBe('0');
});

test('the badge is recounted from the current unread messages, not from when the inbox was drawn', async () => {
  await connect();
  await waitFor(() => expect(badge()).toBe(3));
  const jonas = conversationWith('jonas_b');
  const write = () => say(server.world, jonas, { author: idOf('jonas_b'), text: 'Guten Morgen' });
  const countAt = async (total: number) => {
    await waitFor(() => expect(badge()).toBe(total));
    await store.dispatch(refreshUnreadTotal());
    expect(badge()).toBe(total);
  };
  // Like the rows of the service's own inbox, which read the state once and subscribe to nothing.
  for (const channel of await chat.findChannels('inbox', 0)) channel.getState();
  write();
  await countAt(4);
  const client = chat as StreamClient;
  client.pause();
  await waitFor(() => expect(server.world.chat.lines.of(idOf('robin'))).toEqual([]));
  write();
  client.resume();
  await countAt(5);
  // As if it was read on their other phone.
  read(server.world, jonas, idOf('robin'));
  await countAt(3);
});

test('a block removes a member’s messages from the badge, and unblocking does not bring them back', async () => {
  const { streamId } = person('robin');
  const maya = conversationWith('mayalim');
  const write = () => say(server.world, maya, { author: idOf('mayalim'), text: 'Hello?' });
  await connect();
  write();
  await waitFor(() => expect(badge()).toBe(4));
  const others = 4 - unreadIn(server.world, maya, streamId);
  const change = async (isBlocked?: true) => {
    noteBlock(streamId, person('mayalim'), isBlocked);
    await store.dispatch(finishBlocks());
    // What the next start shows before anybody has counted.
    expect([await getItem('streamUnreadCount'), badge()]).toEqual([String(others), others]);
    await store.dispatch(refreshUnreadTotal());
    expect(badge()).toBe(others);
  };
  await change(true);
  write();
  await change();
  write();
  await waitFor(() => expect(badge()).toBe(others + 1));
});

test('blocking and unblocking reach all shared conversations, even if some requests fail', async () => {
  const { world } = server;
  const maya = idOf('mayalim');
  for (let count = 0; count < 40; count += 1)
    openConversation(world, [idOf('robin'), maya, idOf('kenji')], `group-${count}`);
  const shared = () =>
    world.chat.channels.filter(({ members }) => members.includes(maya) && members.includes(idOf('robin')));
  const isWhole = (isBlocked: boolean) =>
    expect([
      world.chat.mutes.filter(({ target }) => target === maya).length,
      ...new Set(shared().map(({ mutedBy }) => mutedBy.length)),
    ]).toEqual(isBlocked ? [1, 1] : [0, 0]);

  await connect();
  for (const isBlocked of [true, false]) {
    server.refuse({ path: 'mute/channel', status: 500, times: 3 });
    noteBlock(idOf('robin'), { _id: person('mayalim')._id }, isBlocked || undefined);
    await store.dispatch(finishBlocks());
    server.comeBack();
    // As after a restart, where nobody else needs the chat.
    leave();
    await waitFor(() => expect(chat.userId).toBeUndefined());
    await store.dispatch(connectToFinishBlocks());
    isWhole(isBlocked);
    await waitFor(() => expect(chat.userId).toBeUndefined());
    await connect();
  }
});

test.each([
  ['blocked', true],
  ['unblocked', false],
])('a member is also %s in the chat if the server’s response was lost', async (_, isBlocked) => {
  const [robin, maya] = [person('robin'), person('mayalim')];
  const mutes = () => [...server.world.chat.mutes].map(({ target }) => target);
  robin.blockedUsers = isBlocked ? [] : [maya._id];
  await connect();
  noteBlock(robin.streamId, maya, true);
  await store.dispatch(finishBlocks());

  server.refuse({ path: /block$/, status: 504, takes: 100, times: 1 });
  server.refuse({ path: robin._id, method: 'GET', status: 0, times: 1 });
  const { updateBlockedUsers, unblockBlockedUsers } = users;
  const [viewer, user] = [robin, { id: maya._id }];
  expect(
    await store.dispatch(
      isBlocked
        ? updateBlockedUsers({ viewerID: robin._id, userID: maya._id })
        : unblockBlockedUsers({ viewer, user, callback: () => {} }),
    ),
  ).toBe(false);
  noteBlock(robin.streamId, maya);
  await store.dispatch(finishBlocks());
  expect([robin.blockedUsers, mutes()]).toEqual(isBlocked ? [[maya._id], [maya.streamId]] : [[], []]);
});

test('unblocking a member while the chat is still handling the block unblocks them there, too', async () => {
  const [robin, maya] = [person('robin'), person('mayalim')];
  const mutes = () => [...server.world.chat.mutes].map(({ target }) => target);
  robin.blockedUsers = [maya._id];
  await connect();
  server.refuse({ path: 'moderation/mute', late: 200, times: 1 });
  noteBlock(robin.streamId, maya);
  void store.dispatch(finishBlocks());
  await waitFor(() => expect(mutes()).toEqual([maya.streamId]));
  robin.blockedUsers = [];
  noteBlock(robin.streamId, maya);
  await store.dispatch(finishBlocks());
  expect(mutes()).toEqual([]);
});

test('a log-out disconnects the chat and removes the phone from its push list, and the next member gets their own connection', async () => {
  const { devices } = server.world.chat;
  await setItem('notificationToken', 'phone');
  await connect();
  await chat.addDevice('phone');
  expect([...devices]).toMatchObject([{ _id: 'phone', user: idOf('robin') }]);
  await store.dispatch(leaveSession());
  expect(isConnected()).toBe(false);
  await waitFor(() => expect(server.world.chat.lines.of(idOf('robin'))).toEqual([]));
  await waitFor(() => expect([...devices]).toEqual([]));

  logIn(server, store, 'mayalim');
  leave();
  await connect();
  expect(chat.userId).toBe(idOf('mayalim'));
  expect([...devices].map(({ user }) => user)).not.toContain(idOf('mayalim'));
});

test('a pending block is dropped when the member no longer exists', async () => {
  for (const member of [{ _id: 'f'.repeat(24) }, { _id: person('kenji')._id, streamId: 'nobody' }])
    noteBlock(idOf('robin'), member, true);
  expect(isBlockDue(idOf('robin'))).toBe(true);
  await store.dispatch(connectToFinishBlocks());
  expect(isBlockDue(idOf('robin'))).toBe(false);
});

test('a block interrupted by a log-out is not applied for the next member', async () => {
  await connect();
  const { fetch } = server;
  const asks: string[] = [];
  let isMayaHere = false;
  server.fetch = async (request) => {
    if (!isMayaHere && request.url.includes('/mute')) {
      asks.push(request.url);
      await waitFor(() => expect(isMayaHere).toBe(true));
    }
    return fetch(request);
  };
  for (const name of ['kenji', 'lucia'])
    noteBlock(idOf('robin'), { _id: person(name)._id, streamId: idOf(name) }, true);
  const work = store.dispatch(finishBlocks());
  await waitFor(() => expect(asks).toHaveLength(1));
  await store.dispatch(leaveSession());
  logIn(server, store, 'mayalim');
  leave();
  await connect();
  isMayaHere = true;
  await work;
  expect(server.world.chat.mutes.filter(({ by }) => by === idOf('mayalim'))).toEqual([]);
});

test('a log-out while the chat is connecting leaves the next member no connection or unread count', async () => {
  server.beSlow(100);
  leave = store.dispatch(keepChatConnected());
  await waitFor(() => expect(asked('/auth/token')).toHaveLength(1));
  await store.dispatch(leaveSession());
  logIn(server, store, 'mayalim');
  await store.dispatch(updateChatConnection());
  await waitFor(() => expect(isConnected()).toBe(true), { timeout: 20_000 });
  server.comeBack();
  await waitFor(() => expect(badge()).toBe(0));
  await waitFor(() => expect(server.world.chat.lines.of(idOf('robin'))).toEqual([]));
  expect(chat.userId).toBe(idOf('mayalim'));
});
