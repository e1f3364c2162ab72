/*
 * Keeps a member's mutes and push devices, and reports unread totals. Muted members are rows of a
 * table, while a muted channel lists those who muted it. After either change the member's own
 * record is built afresh with `ownUser`, sent to that member as an event and returned in the
 * answer.
 */
import type { SandboxApp, SandboxContext } from '../frame/viewer';
import { changedList } from '../frame/changedList';
import type { ChatDevice } from '../world/rows/chat';
import type { World } from '../world/World';
import { chatError } from './chatError';
import { requestReader } from './requestReader';
import { ownUser } from './records';
import { tellMember } from './tell';
import { unreadTotals } from './unread';

/** Mutes, devices for push messages, and unread totals. */
export function registerMembers(app: SandboxApp, world: World): void {
  const { people } = world;
  const { mutes, devices } = world.chat;
  const { userOf, conversation, bodyOf } = requestReader(world);

  // Makes the handler for muting or unmuting. Repeating either changes nothing, since a row is
  // added only if there is none, and removed only if there is one.
  const muteMember = (isMuted: boolean) => async (c: SandboxContext) => {
    const by = userOf(c);
    const { target_id: target } = await bodyOf<{ target_id: string }>(c);
    if (!people.find(({ streamId }) => streamId === target)) throw chatError(400, 16, `There is no user ${target}`);
    const known = mutes.find((mute) => mute.by === by && mute.target === target);
    if (isMuted && !known) mutes.add({ _id: world.newId(), by, target, createdAt: world.clock.iso() });
    if (!isMuted && known) mutes.remove(known._id);
    // Must follow the change, since both the event and the answer carry this record.
    const me = ownUser(world, by);
    tellMember(world, by, { type: 'notification.mutes_updated', me });
    // If the record has no such mute, `mute` is undefined and drops out of the JSON.
    return c.json({ mute: me.mutes.find((mute) => mute.target.id === target), own_user: me }, 201);
  };
  app.post('/stream/moderation/mute', muteMember(true));
  app.post('/stream/moderation/unmute', muteMember(false));

  const muteChannel = (isMuted: boolean) => async (c: SandboxContext) => {
    const by = userOf(c);
    const { channel_cid: cid } = await bodyOf<{ channel_cid: string }>(c);
    // The path names no channel here, so its id comes from the body: messaging:abc becomes abc.
    const channel = conversation(c, cid.replace(/^messaging:/, ''));
    // `findChannels` derives the `muted` fact from this list.
    channel.mutedBy = changedList(channel.mutedBy, by, isMuted ? 'add' : 'remove');
    const me = ownUser(world, by);
    tellMember(world, by, { type: 'notification.channel_mutes_updated', me });
    return c.json({ channel_mute: me.channel_mutes.find((mute) => mute.channel?.cid === cid), own_user: me }, 201);
  };
  app.post('/stream/moderation/mute/channel', muteChannel(true));
  app.post('/stream/moderation/unmute/channel', muteChannel(false));

  app.get('/stream/devices', (c) => c.json({ devices: ownUser(world, userOf(c)).devices }));

  app.post('/stream/devices', async (c) => {
    const user = userOf(c);
    const { id, push_provider: provider } = await bodyOf<{ id?: string; push_provider?: ChatDevice['provider'] }>(c);
    // The provider is checked at run time too, since the type of the body is only an assumption
    // about what the client sends.
    if (!id || (provider !== 'apn' && provider !== 'firebase'))
      throw chatError(400, 4, 'A device has an id and a provider');
    // A phone belongs to the member who registered it last.
    devices.add({ _id: id, user, provider, createdAt: world.clock.iso() });
    return c.json({}, 201);
  });

  app.delete('/stream/devices', (c) => {
    const id = c.req.query('id') ?? '';
    // A device that does not exist and one of another member get the same answer, so the latter's
    // existence is not revealed.
    if (devices.get(id)?.user !== userOf(c)) throw chatError(404, 16, 'There is no such device');
    devices.remove(id);
    return c.json({});
  });

  // Only the totals are worked out; the lists per channel, type and thread stay empty.
  app.get('/stream/unread', (c) =>
    c.json({ ...unreadTotals(world, userOf(c)), channels: [], channel_type: [], threads: [] }),
  );
}
