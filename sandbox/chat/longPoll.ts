/*
 * Gives a client its chat events over plain requests. One without a `connection_id` opens a
 * connection, which is registered in `chat.lines` and collects events between requests. Later ones
 * with that id fetch what has collected, or wait for the next event, until one with `close` ends
 * it.
 */
import type { SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';
import { chatError } from './chatError';
import type { ChatEvent } from './ChatLines';
import { ownUser } from './records';
import { userOfToken } from './userOfToken';

/** Long polling, for clients whose network allows no WebSocket. */
export function registerLongPoll(app: SandboxApp, world: World): void {
  const { lines } = world.chat;
  // Keyed by the same id as in `lines`, so a connection has to be removed from both.
  const waiting = new Map<string, { events: ChatEvent[]; wake(): void; hangUp(): void }>();

  function open(user: string) {
    const id = world.newId();
    const poll = { events: [] as ChatEvent[], wake: () => {}, hangUp: () => {} };
    // The event is stored before waking, so that the woken request finds it.
    const receive = (event: ChatEvent) => {
      poll.events.push(event);
      poll.wake();
    };
    poll.hangUp = lines.open({ id, user, watched: new Set(), receive });
    waiting.set(id, poll);
    return {
      type: 'health.check',
      connection_id: id,
      cid: '*',
      created_at: world.clock.iso(),
      me: ownUser(world, user),
    };
  }

  app.get('/stream/longpoll', async (c) => {
    const user = userOfToken(world, c.req.header('Authorization'));
    const { connection_id: id, close } = c.req.query();
    if (!id) return c.json({ event: open(user) });
    const poll = waiting.get(id);
    if (!poll) throw chatError(400, 46, 'The connection is not known');
    // Any text that is not empty closes the connection.
    if (close) {
      poll.hangUp();
      waiting.delete(id);
      return c.json({});
    }
    if (poll.events.length === 0) {
      await new Promise<void>((resolve) => {
        // After 20 seconds without an event the answer is an empty list.
        const timer = setTimeout(resolve, 20_000);
        poll.wake = () => {
          clearTimeout(timer);
          resolve();
        };
      });
    }
    // Empties the queue in place: each event is delivered once, and `receive` goes on filling the
    // same array.
    return c.json({ events: poll.events.splice(0) });
  });
}
