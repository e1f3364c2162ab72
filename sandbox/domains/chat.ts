import type { Attachment } from 'stream-chat';

import { chatError } from '../chat/chatError';
import type { ChatLine } from '../chat/ChatLines';
import { findChannels } from '../chat/findChannels';
import { registerLongPoll } from '../chat/longPoll';
import { type MessagePaging, pageOfMessages } from '../chat/pageOfMessages';
import { channelState, chatUser, cidOf, messageRecord, ownUser } from '../chat/records';
import { openConversation, read, say } from '../chat/talk';
import { tellMember, tellWatchers } from '../chat/tell';
import { messagesIn, unreadTotals } from '../chat/unread';
import { userOfToken } from '../chat/userOfToken';
import { changedList } from '../frame/changedList';
import { found } from '../frame/Refusal';
import { issueToken } from '../frame/tokens';
import { memberOf, type SandboxApp, type SandboxContext } from '../frame/viewer';
import type { ChatChannel, ChatMessage } from '../world/rows/chat';
import type { World } from '../world/World';

const day = 24 * 3600;

interface Query extends MessagePaging {
  watch?: boolean;
  state?: boolean;
  data?: { name?: string; members?: (string | { user_id: string })[] };
  messages?: MessagePaging;
}

/** How the app's own servers introduce members to the chat service. */
function registerIntroductions(app: SandboxApp, world: World): void {
  app.post('/api/v2/messages/auth/token', (c) =>
    c.json({ token: issueToken(world, { iss: 'chat', sub: memberOf(c).streamId }, day) }),
  );

  app.get('/api/v2/messages/users/:id/stream_id', (c) => {
    memberOf(c);
    return c.json({ receipentStreamId: found(world.people.get(c.req.param('id')), 'member').streamId });
  });
}

/** The hosted chat service, as far as the app's clients use it. */
export function register(app: SandboxApp, world: World): void {
  const { chat, uploads } = world;
  registerIntroductions(app, world);
  registerLongPoll(app, world);

  const userOf = (c: SandboxContext) => userOfToken(world, c.req.header('Authorization'));
  const lineOf = (c: SandboxContext): ChatLine | undefined => chat.lines.get(c.req.query('connection_id'));
  const bodyOf = <Body>(c: SandboxContext) => c.req.json() as Promise<Body>;

  function conversation(c: SandboxContext, id = c.req.param('id') ?? ''): ChatChannel {
    const channel = chat.channels.get(id);
    if (!channel) throw chatError(404, 16, `Can't find channel with id messaging:${id}`);
    if (!channel.members.includes(userOf(c))) throw chatError(403, 17, 'Only its members may see this channel');
    return channel;
  }

  function messageAt(c: SandboxContext) {
    const message = chat.messages.get(c.req.param('message'));
    if (!message) throw chatError(404, 16, 'There is no such message');
    return { message, channel: conversation(c, message.channel) };
  }

  function watch(c: SandboxContext, channel: ChatChannel, { watch: isWatched }: Query): void {
    if (isWatched) lineOf(c)?.watched.add(channel._id);
  }

  app.get('/stream/hi', (c) => c.json({}));

  app.get('/stream/app', (c) => {
    userOf(c);
    return c.json({ app: { name: 'sandbox', file_upload_config: {}, image_upload_config: {} } });
  });

  app.post('/stream/channels', async (c) => {
    const viewer = userOf(c);
    const query = await bodyOf<Query & { message_limit?: number }>(c);
    const channels = findChannels(world, viewer, query).map((channel) => {
      watch(c, channel, query);
      const messages = pageOfMessages(messagesIn(world, channel._id), { limit: query.message_limit });
      return channelState(world, channel, viewer, messages);
    });
    return c.json({ channels });
  });

  const open = async (c: SandboxContext) => {
    const viewer = userOf(c);
    const query = await bodyOf<Query>(c);
    const { members = [], name } = query.data ?? {};
    const ids = members.map((member) => (typeof member === 'string' ? member : member.user_id));
    const id = c.req.param('id');
    for (const one of ids) {
      if (!world.people.find(({ streamId }) => streamId === one)) throw chatError(400, 4, `The user ${one} does not exist`);
    }
    if (!id && ids.length === 0) throw chatError(400, 4, 'A channel without an id needs members');
    const channel = openConversation(world, [...new Set(ids.length > 0 ? ids : [viewer])], id, name);
    if (!channel.members.includes(viewer)) throw chatError(403, 17, 'Only its members may see this channel');
    watch(c, channel, query);
    const messages = query.state === false ? [] : pageOfMessages(messagesIn(world, channel._id), { limit: 100, ...query.messages });
    return c.json(channelState(world, channel, viewer, messages));
  };
  app.post('/stream/channels/messaging/query', open);
  app.post('/stream/channels/messaging/:id/query', open);

  app.post('/stream/channels/messaging/:id/stop-watching', (c) => {
    lineOf(c)?.watched.delete(conversation(c)._id);
    return c.json({});
  });

  app.post('/stream/channels/messaging/:id/message', async (c) => {
    const channel = conversation(c);
    const author = userOf(c);
    interface Sent {
      id?: string;
      text?: string;
      attachments?: Attachment[];
      parent_id?: string;
    }
    const { message } = await bodyOf<{ message: Sent }>(c);
    const { id, text = '', attachments = [], parent_id: parent } = message;
    if (!text.trim() && attachments.length === 0) throw chatError(400, 4, 'A message needs a text or an attachment');
    if (text.length > 5000) throw chatError(400, 20, 'The message is too long');
    if (id && chat.messages.get(id)) throw chatError(400, 4, `SendMessage failed with error: "a message with ID ${id} already exists"`);
    if (parent && chat.messages.get(parent)?.channel !== channel._id) throw chatError(404, 16, 'There is no such thread');
    const said = say(world, channel, { ...(id && { _id: id }), author, text, attachments, parent });
    return c.json({ message: messageRecord(world, said, author) }, 201);
  });

  app.post('/stream/channels/messaging/:id/read', (c) => {
    const channel = conversation(c);
    read(world, channel, userOf(c));
    return c.json({ event: { type: 'message.read', cid: cidOf(channel._id) } }, 201);
  });

  /** Such as that somebody is typing. */
  app.post('/stream/channels/messaging/:id/event', async (c) => {
    const channel = conversation(c);
    const { event } = await bodyOf<{ event: { type: string } }>(c);
    tellWatchers(world, channel, { ...event, user: chatUser(world, userOf(c)) });
    return c.json({ event }, 201);
  });

  const upload = async (c: SandboxContext) => {
    const channel = conversation(c);
    const form = (await c.req.formData()) as unknown as { get(name: string): unknown };
    const file = form.get('file');
    if (!(file instanceof Blob) || file.size === 0) throw chatError(400, 4, 'The file is missing');
    const id = world.newId();
    uploads.files.set(id, file);
    return c.json({ file: `sandbox://media/delivery/chat-${channel._id.replace(/\W/g, '').slice(0, 12)}/${id}/public` }, 201);
  };
  app.post('/stream/channels/messaging/:id/image', upload);
  app.post('/stream/channels/messaging/:id/file', upload);

  const setHidden = (isHidden: boolean) => (c: SandboxContext) => {
    const channel = conversation(c);
    channel.hiddenFrom = changedList(channel.hiddenFrom, userOf(c), isHidden ? 'add' : 'remove');
    tellMember(world, userOf(c), { type: isHidden ? 'channel.hidden' : 'channel.visible', cid: cidOf(channel._id) });
    return c.json({}, 201);
  };
  app.post('/stream/channels/messaging/:id/hide', setHidden(true));
  app.post('/stream/channels/messaging/:id/show', setHidden(false));

  const changed = (channel: ChatChannel, message: ChatMessage, type = 'message.updated') =>
    tellWatchers(world, channel, { type, message: messageRecord(world, message) });

  app.get('/stream/messages/:message', (c) => {
    const { message } = messageAt(c);
    return c.json({ message: messageRecord(world, message, userOf(c)) });
  });

  app.get('/stream/messages/:message/replies', (c) => {
    const { message } = messageAt(c);
    const answers = chat.messages.filter(({ parent }) => parent === message._id);
    const page = pageOfMessages(answers, c.req.query());
    return c.json({ messages: page.map((answer) => messageRecord(world, answer, userOf(c))) });
  });

  app.post('/stream/messages/:message/reaction', async (c) => {
    const { message, channel } = messageAt(c);
    const user = userOf(c);
    const { reaction } = await bodyOf<{ reaction: { type: string } }>(c);
    const isThere = message.reactions.some((one) => one.user === user && one.type === reaction.type);
    if (!isThere) message.reactions.push({ type: reaction.type, user, createdAt: world.clock.iso() });
    const record = messageRecord(world, message, user);
    const made = record.own_reactions?.find(({ type }) => type === reaction.type);
    tellWatchers(world, channel, { type: 'reaction.new', message: record, reaction: made, user: chatUser(world, user) });
    return c.json({ message: record, reaction: made }, 201);
  });

  app.delete('/stream/messages/:message/reaction/:type', (c) => {
    const { message, channel } = messageAt(c);
    const user = userOf(c);
    const type = c.req.param('type');
    const reaction = messageRecord(world, message, user).own_reactions?.find((one) => one.type === type);
    message.reactions = message.reactions.filter((one) => one.user !== user || one.type !== type);
    const record = messageRecord(world, message, user);
    tellWatchers(world, channel, { type: 'reaction.deleted', message: record, reaction, user: chatUser(world, user) });
    return c.json({ message: record, reaction });
  });

  app.delete('/stream/messages/:message', (c) => {
    const { message, channel } = messageAt(c);
    if (message.author !== userOf(c)) throw chatError(403, 17, 'Only its author may delete a message');
    message.deletedAt = world.clock.iso();
    changed(channel, message, 'message.deleted');
    return c.json({ message: messageRecord(world, message, userOf(c)) });
  });

  const muteMember = (isMuted: boolean) => async (c: SandboxContext) => {
    const by = userOf(c);
    const { target_id: target } = await bodyOf<{ target_id: string }>(c);
    const known = chat.mutes.find((mute) => mute.by === by && mute.target === target);
    if (isMuted && !known) chat.mutes.add({ _id: world.newId(), by, target, createdAt: world.clock.iso() });
    if (!isMuted && known) chat.mutes.remove(known._id);
    const me = ownUser(world, by);
    tellMember(world, by, { type: 'notification.mutes_updated', me });
    return c.json({ mute: me.mutes.find((mute) => mute.target.id === target), own_user: me }, 201);
  };
  app.post('/stream/moderation/mute', muteMember(true));
  app.post('/stream/moderation/unmute', muteMember(false));

  const muteChannel = (isMuted: boolean) => async (c: SandboxContext) => {
    const by = userOf(c);
    const { channel_cid: cid } = await bodyOf<{ channel_cid: string }>(c);
    const channel = conversation(c, cid.replace(/^messaging:/, ''));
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
    const { id, push_provider: provider } = await bodyOf<{ id?: string; push_provider?: 'apn' | 'firebase' }>(c);
    if (!id || (provider !== 'apn' && provider !== 'firebase')) throw chatError(400, 4, 'A device has an id and a provider');
    // A phone belongs to whoever registered it last.
    chat.devices.add({ _id: id, user, provider, createdAt: world.clock.iso() });
    return c.json({}, 201);
  });

  app.delete('/stream/devices', (c) => {
    const id = c.req.query('id') ?? '';
    if (chat.devices.get(id)?.user !== userOf(c)) throw chatError(404, 16, 'There is no such device');
    chat.devices.remove(id);
    return c.json({});
  });

  app.get('/stream/unread', (c) => c.json({ ...unreadTotals(world, userOf(c)), channels: [], channel_type: [], threads: [] }));
}
