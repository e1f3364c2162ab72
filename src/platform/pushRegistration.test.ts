/*
 * Drives `push` from outside: the tests replace functions of Expo's native modules, emit the
 * events that a phone would send, and compare what the callbacks given to `push.configure` have
 * collected. Modules and `push` are shared by the whole file, so replaced functions stay in place
 * from one test to the next. Where a test simulates the phone, it does so before `configure`, so
 * that a stored tap is already there.
 */
import type { Notification } from 'expo-notifications';
import badge from 'expo-notifications/build/BadgeModule';
import handler from 'expo-notifications/build/NotificationsHandlerModule';
import presenter from 'expo-notifications/build/NotificationPresenterModule';
import notifications from 'expo-notifications/build/NotificationsEmitterModule';
import tokens from 'expo-notifications/build/PushTokenManager';
import { DeviceEventEmitter } from 'react-native';

import { setOs } from './device.web';
import type { PushMessage } from './push.types';
import { push } from './push.ts';

// The `addListener` of Jest's preset does nothing.
Reflect.deleteProperty(tokens, 'addListener');

const notification = (identifier: string) =>
  ({
    date: 1_700_000_000,
    request: { identifier, trigger: { type: 'push', payload: { type: 'feed' } }, content: { body: 'New posts' } },
  }) as unknown as Notification;

/** Simulates the library's native side, which remembers the last message that was tapped. */
function simulatePhone({ lastTapped }: { lastTapped?: Notification } = {}) {
  // Stays the same object until it is cleared. Without a tap it is undefined, and the getter
  // answers null.
  let last = lastTapped && { notification: lastTapped };
  Object.assign(notifications, {
    getLastNotificationResponse: () => last ?? null,
    clearLastNotificationResponse: () => {
      last = undefined;
    },
  });
}

function configure() {
  // Fresh arrays for each call, still filled after the return, so a test can tell which
  // registration heard something.
  const heard = { tokens: [] as string[], messages: [] as PushMessage[] };
  push.configure({
    requestPermissions: false,
    onRegister: ({ token }) => heard.tokens.push(token),
    onRegistrationError: () => {},
    onNotification: (message) => heard.messages.push(message),
    isSeen: ({ about }) => about === 'the open chat',
  });
  return heard;
}

/**
 * A timer fires only after pending promise callbacks, which lets the token request and the
 * handler's answer finish first.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  setOs('ios');
  Object.assign(tokens, {
    async getDevicePushTokenAsync() {
      // The token arrives by two ways, as an event and as the result, yet the first test expects
      // "first" just once.
      tokens.emit('onDevicePushToken', { devicePushToken: 'first' });
      return 'first';
    },
    unregisterForNotificationsAsync: async () => {},
  });
});

test('a push token is reported once, and a new one when the push service changes it', async () => {
  simulatePhone();
  const former = configure();
  const heard = configure();
  await settled();
  tokens.emit('onDevicePushToken', { devicePushToken: 'second' });
  expect(heard.tokens).toEqual(['first', 'second']);
  // Whether `former` heard "first" is left open; after the second `configure` it must not hear of
  // changes.
  expect(former.tokens).not.toContain('second');
});

test('the tap that started the app is delivered once, although the system reports it twice', async () => {
  const started = notification('started');
  simulatePhone({ lastTapped: started });
  const heard = configure();
  // The same notification is already stored as the last tap, so without a check it would appear
  // twice in `heard.messages`.
  DeviceEventEmitter.emit('onDidReceiveNotificationResponse', { notification: started });
  DeviceEventEmitter.emit('onDidReceiveNotification', notification('later'));
  expect(heard.messages).toMatchObject([
    { userInteraction: true, foreground: false, data: { type: 'feed' }, message: 'New posts' },
    { userInteraction: false, foreground: true },
  ]);
  // Configuring again must not replay the tap that was delivered before.
  expect(configure().messages).toEqual([]);
});

test.each([
  ['the open chat', 'Hello', false],
  ['something else', 'Hello', true],
  // The marketing platform shows it by itself.
  ['something else', null, false],
])('while the app is in use, a message about %s with the text %j is shown: %s', async (about, body, isShown) => {
  const answers: object[] = [];
  Object.assign(handler, { handleNotificationAsync: async (_id: string, answer: object) => answers.push(answer) });
  configure();
  const request = { identifier: 'id', trigger: { type: 'push', payload: { about } }, content: { title: null, body } };
  // The handler answers asynchronously, so `answers` is complete only after `settled`.
  DeviceEventEmitter.emit('onHandleNotification', { id: 'id', notification: { date: 0, request } });
  await settled();
  // The number on the icon follows another rule than the other three: with "something else" and no
  // text, they are false but `shouldSetBadge` is true.
  expect(answers).toMatchObject([
    {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: isShown,
      shouldSetBadge: about !== 'the open chat',
    },
  ]);
});

test('deleting the push token makes it invalid on Android only', async () => {
  // `beforeEach` has set iOS. The system has to be looked up at each call, or the later `setOs`
  // would have no effect.
  expect(await push.deleteToken()).toBe(false);
  setOs('android');
  expect(await push.deleteToken()).toBe(true);
});

test('clearing push messages removes those that the phone shows, and the number on the app’s icon', async () => {
  // Both start at 2, so the zeros can come only from the two replaced functions.
  const shown = { messages: 2, count: 2 };
  Object.assign(presenter, { dismissAllNotificationsAsync: async () => (shown.messages = 0) });
  Object.assign(badge, { setBadgeCountAsync: async (count: number) => (shown.count = count) });
  await push.clear();
  expect(shown).toEqual({ messages: 0, count: 0 });
});
