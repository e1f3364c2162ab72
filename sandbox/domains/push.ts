/*
 * Keeps each member's list of push tokens and streams push messages to connected phones as
 * server-sent events. The two PUT handlers change the viewer's `pushTokens`, while the stream
 * listens at `world.phones` under the token in its address.
 */
import { streamSSE } from 'hono/streaming';

import { Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

/** The phones' push tokens, and the stream on which push messages arrive. */
export function register(app: SandboxApp, world: World): void {
  app.put('/api/v1/users/update/notificationToken', async (c) => {
    const viewer = memberOf(c);
    const { os, token } = await c.req.json();
    if (!token || (os !== 'ios' && os !== 'android')) throw new Refusal(400, 'A phone has a system and a token');
    // Removing the token before adding it keeps it from being listed twice when a phone registers
    // again.
    viewer.pushTokens = viewer.pushTokens.filter((one) => one.token !== token).concat({ os, token });
    return c.json({ success: true });
  });

  app.put('/api/v1/users/notificationTokens', async (c) => {
    const viewer = memberOf(c);
    const { type, androidToken, iosToken } = await c.req.json();
    // The body may carry both tokens. The platform in the query picks one, and anything but "ios"
    // means Android.
    const token = c.req.query('platform') === 'ios' ? iosToken : androidToken;
    if (type !== 'remove' || !token) throw new Refusal(400, 'It is missing which token to remove');
    viewer.pushTokens = viewer.pushTokens.filter((one) => one.token !== token);
    return c.json({ success: true });
  });

  /** Below "/sandbox" like the control page, so that it still works while the sandbox plays being offline. */
  app.get('/sandbox/pushes', (c) =>
    streamSSE(c, async (stream) => {
      const { origin } = new URL(c.req.url);
      const disconnect = world.phones.connect(c.req.query('token') ?? '', (push) => {
        void stream.writeSSE({ data: JSON.stringify(push).replaceAll('sandbox://', `${origin}/`) });
      });
      // A line that starts with a colon is a comment in an event stream, so clients ignore it. It
      // goes out once the listener is connected.
      await stream.write(': connected\n\n');
      // The stream closes when this callback ends, so it waits here until the client leaves, and
      // only then disconnects the listener.
      await new Promise<void>((resolve) => stream.onAbort(resolve));
      disconnect();
    }),
  );
}
