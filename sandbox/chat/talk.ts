import { createHash } from 'node:crypto';

import type { ChatChannel, ChatMessage } from '../world/rows/chat';
import type { World } from '../world/World';
import { tellOfMessage, tellWatchers, tellMember } from './tell';
import { chatUser, messageRecord } from './records';
import { isMuted, messagesIn } from './unread';

/** The same members always have the same conversation. */
export const idOfMembers = (members: readonly string[]): string =>
  `!members-${createHash('sha256')
    .update([...members].sort().join(','))
    .digest('base64url')}`;

export function openConversation(world: World, members: string[], id = idOfMembers(members), name = ''): ChatChannel {
  const known = world.chat.channels.get(id);
  if (known) return known;
  const createdAt = world.clock.iso();
  const [createdBy = ''] = members;
  return world.chat.channels.add({
    _id: id,
    name,
    members,
    createdBy,
    createdAt,
    readUntil: {},
    mutedBy: [],
    hiddenFrom: [],
  });
}

/** Later than every other message and the conversation itself, so that even its first message counts as unread. */
function nextTime(world: World, { createdAt }: ChatChannel): string {
  const said = [...world.chat.messages].at(-1)?.createdAt ?? '';
  const last = said > createdAt ? said : createdAt;
  const now = world.clock.iso();
  return now > last ? now : new Date(Date.parse(last) + 1).toISOString();
}

type Words = Pick<ChatMessage, 'author' | 'text'> & Partial<Pick<ChatMessage, '_id' | 'attachments' | 'parent'>>;

/** Adds a message, marks the conversation as read for the author, and tells all members. */
export function say(world: World, channel: ChatChannel, words: Words): ChatMessage {
  const { author } = words;
  const message = world.chat.messages.add({
    _id: world.newId(),
    channel: channel._id,
    quietFor: channel.members.filter((member) => channel.mutedBy.includes(member) || isMuted(world, member, author)),
    attachments: [],
    reactions: [],
    createdAt: nextTime(world, channel),
    ...words,
  });
  channel.readUntil[message.author] = message.createdAt;
  // A new message brings a hidden conversation back.
  channel.hiddenFrom = [];
  tellOfMessage(world, channel, message);
  const parent = world.chat.messages.get(message.parent);
  if (parent) tellWatchers(world, channel, { type: 'message.updated', message: messageRecord(world, parent) });
  return message;
}

/** Marks the whole conversation as read for a member. */
export function read(world: World, channel: ChatChannel, user: string): void {
  const last = messagesIn(world, channel._id).at(-1);
  const now = world.clock.iso();
  channel.readUntil[user] = last && last.createdAt > now ? last.createdAt : now;
  const about = { user: chatUser(world, user), last_read_message_id: last?._id, created_at: channel.readUntil[user] };
  tellWatchers(world, channel, { type: 'message.read', ...about });
  tellMember(world, user, {
    type: 'notification.mark_read',
    cid: `messaging:${channel._id}`,
    channel_id: channel._id,
    ...about,
  });
}
