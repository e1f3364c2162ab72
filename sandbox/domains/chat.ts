import { registerChannels } from '../chat/channels';
import { registerLongPoll } from '../chat/longPoll';
import { registerMembers } from '../chat/members';
import { registerMessages } from '../chat/messages';
import { found } from '../frame/Refusal';
import { issueToken } from '../frame/tokens';
import { memberOf, type SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

const day = 24 * 3600;

/** The hosted chat service, as far as the app uses it, and the product's own routes for its tokens and ids. */
export function register(app: SandboxApp, world: World): void {
  app.post('/api/v2/messages/auth/token', (c) =>
    c.json({ token: issueToken(world, { iss: 'chat', sub: memberOf(c).streamId }, day) }),
  );

  app.get('/api/v2/messages/users/:id/stream_id', (c) => {
    memberOf(c);
    // The real server misspells this, too.
    return c.json({ receipentStreamId: found(world.people.get(c.req.param('id')), 'member').streamId });
  });

  // A connection check, and settings that clients fetch but do not need here.
  app.get('/stream/hi', (c) => c.json({}));
  app.get('/stream/app', (c) => c.json({ app: { name: 'sandbox', file_upload_config: {}, image_upload_config: {} } }));

  registerLongPoll(app, world);
  registerChannels(app, world);
  registerMessages(app, world);
  registerMembers(app, world);
}
