/*
 * Serves the chat service's conversation routes from the rows in the sandbox's world. Each handler
 * first turns the request into a member, a conversation or a body through `requestReader`, then
 * reads or changes the channel and answers in the service's format. Live events need a second
 * connection: a request names it by `connection_id`, and the channel is noted in that connection's
 * `watched` set. Changes made here are passed on through `tellWatchers` or, if they concern one
 * member only, `tellMember`.
 */
import type { SandboxApp, SandboxContext } from '../frame/viewer';
import { changedList } from '../frame/changedList';
import type { ChatChannel } from '../world/rows/chat';
import type { World } from '../world/World';
import { chatError } from './chatError';
import { findChannels } from './findChannels';
import { type MessagePaging, pageOfMessages } from './pageOfMessages';
import { requestReader } from './requestReader';
import { channelState, chatUser, cidOf } from './records';
import { openConversation, read } from './talk';
import { tellMember, tellWatchers } from './tell';
import { messagesIn } from './unread';

interface Query extends MessagePaging {
  watch?: boolean;
  state?: boolean;
  data?: { name?: string; members?: (string | { user_id: string })[] };
  messages?: MessagePaging;
}

/** Finding, opening, reading and hiding conversations. */
export function registerChannels(app: SandboxApp, world: World): void {
  const { chat, people } = world;
  const { userOf, conversation, bodyOf } = requestReader(world);

  // Without a `connection_id`, or with one that is not open, nothing is noted and the request
  // still succeeds.
  function watch(c: SandboxContext, channel: ChatChannel, { watch: isWatched }: Query): void {
    if (isWatched) chat.lines.get(c.req.query('connection_id'))?.watched.add(channel._id);
  }

  app.post('/stream/channels', async (c) => {
    const viewer = userOf(c);
    // The same body carries the filter, order and page for `findChannels`, while `message_limit`
    // limits the messages that come with each channel.
    const query = await bodyOf<Query & { message_limit?: number }>(c);
    const channels = findChannels(world, viewer, query).map((channel) => {
      watch(c, channel, query);
      const messages = pageOfMessages(messagesIn(world, channel._id), { limit: query.message_limit });
      return channelState(world, channel, viewer, messages);
    });
    return c.json({ channels });
  });

  /** Opens a conversation, or creates it. */
  const open = async (c: SandboxContext) => {
    const viewer = userOf(c);
    const query = await bodyOf<Query>(c);
    const { members = [], name } = query.data ?? {};
    // Members come as plain ids or as objects with a `user_id`; both become ids here.
    const ids = members.map((member) => (typeof member === 'string' ? member : member.user_id));
    const id = c.req.param('id');
    const stranger = ids.find((one) => !people.find(({ streamId }) => streamId === one));
    if (stranger) throw chatError(400, 4, `The user ${stranger} does not exist`);
    if (!id && ids.length === 0) throw chatError(400, 4, 'A channel without an id needs members');
    // Duplicates are dropped, so members a, a, b become a, b. If only an id is given, the viewer
    // is passed as the sole member.
    const channel = openConversation(world, [...new Set(ids.length > 0 ? ids : [viewer])], id, name);
    // Checked on the channel's own members, and before `watch`, so that a stranger's connection is
    // not added to the channel.
    if (!channel.members.includes(viewer)) throw chatError(403, 17, 'Only its members may see this channel');
    watch(c, channel, query);
    const all = messagesIn(world, channel._id);
    // The request's own paging comes last and wins: 100 messages are the limit unless it gives
    // another, such as 25.
    const messages = query.state === false ? [] : pageOfMessages(all, { limit: 100, ...query.messages });
    return c.json(channelState(world, channel, viewer, messages));
  };
  // This route has no `:id`, so `open` finds the channel by its members alone.
  app.post('/stream/channels/messaging/query', open);
  app.post('/stream/channels/messaging/:id/query', open);

  app.post('/stream/channels/messaging/:id/stop-watching', (c) => {
    chat.lines.get(c.req.query('connection_id'))?.watched.delete(conversation(c)._id);
    return c.json({});
  });

  app.post('/stream/channels/messaging/:id/read', (c) => {
    const channel = conversation(c);
    read(world, channel, userOf(c));
    return c.json({ event: { type: 'message.read', cid: cidOf(channel._id) } }, 201);
  });

  /** Passes an event on to the others, such as that somebody is typing. */
  app.post('/stream/channels/messaging/:id/event', async (c) => {
    const channel = conversation(c);
    const { event } = await bodyOf<{ event: { type: string } }>(c);
    // `user` comes after the spread, so the sender is the member of the request, whatever the body
    // says.
    tellWatchers(world, channel, { ...event, user: chatUser(world, userOf(c)) });
    return c.json({ event }, 201);
  });

  // Makes the handler for either direction. Hiding is kept per member in `hiddenFrom`, which
  // `findChannels` reads, so only that member is told.
  const setHidden = (isHidden: boolean) => (c: SandboxContext) => {
    const channel = conversation(c);
    channel.hiddenFrom = changedList(channel.hiddenFrom, userOf(c), isHidden ? 'add' : 'remove');
    tellMember(world, userOf(c), { type: isHidden ? 'channel.hidden' : 'channel.visible', cid: cidOf(channel._id) });
    return c.json({}, 201);
  };
  app.post('/stream/channels/messaging/:id/hide', setHidden(true));
  app.post('/stream/channels/messaging/:id/show', setHidden(false));
}
