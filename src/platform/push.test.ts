/*
 * Checks the simulated push service from both ends: `push` as the app uses it, and `sendPush` as
 * the sender. The tests collect what reaches the callbacks; the token and the launch message
 * outlast a single `configure`.
 */
import { push } from './push';
import type { PushMessage } from './push.types';
import { sendPush } from './push.web';

function phone() {
  const tokens: string[] = [];
  const messages: PushMessage[] = [];
  const configure = () =>
    push.configure({
      requestPermissions: false,
      onRegister: ({ token }) => tokens.push(token),
      onRegistrationError: () => {},
      onNotification: (message) => messages.push(message),
      isSeen: () => false,
    });
  return { tokens, messages, configure };
}

test('a deleted token gets no more messages, and the next registration gets a new token', async () => {
  const { tokens, messages, configure } = phone();
  configure();
  // Registration runs in a microtask, so no token has been reported before this.
  await Promise.resolve();
  expect(sendPush({ data: { type: 'feed' }, token: tokens[0] })).toBe(true);
  expect(messages).toMatchObject([{ foreground: true, userInteraction: false, data: { type: 'feed' } }]);

  await push.deleteToken();
  expect(sendPush({ data: {}, token: tokens[0] })).toBe(false);
  configure();
  await Promise.resolve();
  // Holds where `device.os` is 'android'; elsewhere the old token is set aside and registered
  // again.
  expect(tokens[1]).not.toBe(tokens[0]);
  expect(sendPush({ data: {}, token: tokens[0] })).toBe(false);
  expect(messages).toHaveLength(1);
});

test('the message that started the app is delivered once, and can still be read later', async () => {
  const { messages, configure } = phone();
  configure();
  await Promise.resolve();
  sendPush({ data: { type: 'article' }, arrives: 'launch' });
  // The first of these calls delivers the stored message, and the second finds it delivered
  // already.
  configure();
  configure();
  expect(messages).toMatchObject([{ userInteraction: true, data: { type: 'article' } }]);
  expect((await push.getInitialNotification())?.id).toBe(messages[0]?.id);
});
