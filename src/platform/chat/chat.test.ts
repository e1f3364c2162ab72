import { openConversation, say } from '@sandbox/chat/talk';
import { apiToken } from '@sandbox/frame/tokens';
import { startSandbox } from '@test/startSandbox';
import { waitFor } from '@testing-library/react-native';

import { setAppState } from '../appState.web';
import { chat } from './chat.ts';
import type { StreamChannel } from './StreamChannel';

function start() {
  const server = startSandbox();
  const { world, fetch } = server;
  const [robin, maya] = [world.people.named('robin'), world.people.named('mayalim')];
  const getToken = async () => {
    const headers = { Authorization: `bearer ${apiToken(world, robin)}` };
    const answer = await fetch(
      new Request('http://sandbox.test/api/v2/messages/auth/token', { method: 'POST', headers }),
    );
    return (await answer.json()).token;
  };
  return { ...server, robin, maya, connect: () => chat.connect({ id: robin.streamId }, getToken) };
}

test('the chat disconnects while the app is in the background and reconnects afterwards; push messages keep coming', async () => {
  const { world, robin, maya, connect, goOffline, comeBack } = start();
  const write = (text: string) =>
    say(world, openConversation(world, [robin.streamId, maya.streamId]), { author: maya.streamId, text });
  const pushed: unknown[] = [];
  const totals: number[] = [];
  world.phones.connect('phone', ({ message }) => pushed.push(message));
  chat.onUnreadTotal((total) => totals.push(total));

  await connect();
  await chat.addDevice('phone');
  write('In use');
  await waitFor(() => expect(totals.at(-1)).toBe(4));
  setAppState('background');
  await waitFor(() => expect(world.chat.lines.of(robin.streamId)).toEqual([]));
  write('Away');
  expect(pushed).toEqual(['In use', 'Away']);

  goOffline();
  setAppState('active');
  await new Promise((resolve) => setTimeout(resolve, 200));
  comeBack();
  await waitFor(() => expect(totals.at(-1)).toBe(5));
  await chat.disconnect();
});

test('the chat service’s own screens show unsent messages until they are sent or deleted', async () => {
  const { maya, connect } = start();
  await connect();
  const channel = (await chat.openChannelWith(maya.streamId)) as StreamChannel;
  const shown = () => channel.libraryChannel.state.messages.slice(-2).map(({ text, status }) => `${text} ${status}`);
  const waiting = ['First', 'Second'].map((text) => ({ id: text, text, time: 0, source: { id: text, text } }));
  channel.showUnsent(waiting);
  expect(shown()).toEqual(['First failed', 'Second failed']);
  await channel.send(waiting[0]!);
  channel.showUnsent([]);
  expect(shown().at(-1)).toBe('First received');
  await chat.disconnect();
});
