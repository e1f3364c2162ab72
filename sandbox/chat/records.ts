/*
 * Builds the records that chat clients get from the rows of the world, in the shapes of the
 * `stream-chat` types. Nothing is stored here: each call computes its record afresh, so unread
 * counts, reactions and mutes are those of the moment. `chatUser` is the smallest piece and sits
 * inside the larger records, while `channelState` puts channel, members, messages and read states
 * together. A viewer decides only the personal fields, such as `muted` and `own_reactions`.
 */
import type {
  ChannelAPIResponse,
  ChannelMemberResponse,
  ChannelMute,
  ChannelResponse,
  Device,
  MessageResponse,
  Mute,
  OwnUserResponse,
  ReactionResponse,
  UserResponse,
} from 'stream-chat';

import type { ChatChannel, ChatMessage } from '../world/rows/chat';
import type { World } from '../world/World';
import { channelsOf, messagesIn, unreadIn, unreadTotals } from './unread';

export const CHANNEL_TYPE = 'messaging';
export const cidOf = (channel: string): string => `${CHANNEL_TYPE}:${channel}`;

const config = {
  name: CHANNEL_TYPE,
  created_at: '2021-03-01T00:00:00.000Z',
  updated_at: '2021-03-01T00:00:00.000Z',
  commands: [],
  typing_events: true,
  read_events: true,
  connect_events: false,
  delivery_events: false,
  custom_events: true,
  search: true,
  reactions: true,
  replies: true,
  quotes: true,
  mutes: true,
  uploads: true,
  url_enrichment: false,
  reminders: false,
  polls: false,
  user_message_reminders: false,
  shared_locations: false,
  push_notifications: true,
  message_retention: 'infinite',
  max_message_length: 5000,
};

/**
 * Goes into each channel record as it is, whoever the viewer is and whether or not they created
 * the channel.
 */
const capabilities = [
  'delete-own-message',
  'mute-channel',
  'read-events',
  'send-links',
  'send-message',
  'send-reaction',
  'send-reply',
  'send-typing-events',
  'typing-events',
  'update-own-message',
  'upload-file',
];

/** A member as others see them. */
export function chatUser({ people, chat }: World, id: string): UserResponse {
  // An id without a person still gives a full record, with the id as its name and a fixed date.
  // `online` depends on the open connections alone.
  const person = people.find(({ streamId }) => streamId === id);
  const createdAt = person?.createdAt ?? '2021-03-01T00:00:00.000Z';
  return {
    id,
    role: 'user',
    name: person?.username ?? id,
    image: person?.avatar,
    created_at: createdAt,
    updated_at: createdAt,
    online: chat.lines.of(id).length > 0,
    banned: false,
  };
}

/** A member as they see themself, with their devices and mutes. */
export function ownUser(world: World, id: string): OwnUserResponse {
  const { chat } = world;
  // This plain record also stands for the owner inside each mute. The own record would not do
  // there, because it contains the mutes itself.
  const user = chatUser(world, id);
  const muted = chat.mutes.filter(({ by }) => by === id);
  const devices = chat.devices.filter((device) => device.user === id);
  return {
    ...user,
    ...unreadTotals(world, id),
    unread_threads: 0,
    devices: devices.map(({ _id, provider, createdAt }): Device => ({
      id: _id,
      push_provider: provider,
      created_at: createdAt,
    })),
    mutes: muted.map(({ target, createdAt }): Mute => ({
      user,
      target: chatUser(world, target),
      created_at: createdAt,
      updated_at: createdAt,
    })),
    channel_mutes: channelsOf(world, id)
      .filter(({ mutedBy }) => mutedBy.includes(id))
      .map((channel): ChannelMute => ({
        user,
        channel: channelRecord(world, channel, id),
        created_at: channel.createdAt,
      })),
  };
}

/**
 * Without a viewer, `hidden` and `muted` are false.
 */
export function channelRecord(world: World, channel: ChatChannel, viewer?: string): ChannelResponse {
  const { _id, name, members, createdBy, createdAt } = channel;
  // Replies are not in `messagesIn`, so an answer in a thread does not move `last_message_at`, but
  // a deleted message still counts. Before the first message this is undefined, and `updated_at`
  // falls back to the creation of the channel.
  const last = messagesIn(world, _id).at(-1)?.createdAt;
  return {
    id: _id,
    type: CHANNEL_TYPE,
    cid: cidOf(_id),
    name,
    created_at: createdAt,
    updated_at: last ?? createdAt,
    last_message_at: last,
    created_by: chatUser(world, createdBy),
    frozen: false,
    disabled: false,
    member_count: members.length,
    config,
    own_capabilities: capabilities,
    hidden: viewer !== undefined && channel.hiddenFrom.includes(viewer),
    muted: viewer !== undefined && channel.mutedBy.includes(viewer),
  } as ChannelResponse;
}

/**
 * For example, `['a', 'b', 'a']` gives `{ a: 2, b: 1 }`.
 */
const count = (words: string[]) =>
  words.reduce<Record<string, number>>((counts, word) => ({ ...counts, [word]: (counts[word] ?? 0) + 1 }), {});

/**
 * A deleted message keeps its id, dates and reactions, but its text and attachments are emptied
 * here. A deleted reply has the type `deleted`, not `reply`, and still names its parent. Without a
 * viewer, `own_reactions` is empty.
 */
export function messageRecord(world: World, message: ChatMessage, viewer?: string): MessageResponse {
  const { _id, channel, author, text, attachments, parent, createdAt, updatedAt, deletedAt } = message;
  const reactions = message.reactions.map(({ type, user, createdAt: at }): ReactionResponse => ({
    type,
    user_id: user,
    user: chatUser(world, user),
    message_id: _id,
    score: 1,
    created_at: at,
    updated_at: at,
  }));
  // Every reaction has a score of 1, so these counts serve as the scores and sums below too.
  const counts = count(message.reactions.map(({ type }) => type));
  // Deleted replies drop out of both `reply_count` and `thread_participants`. Three replies by two
  // authors give a count of 3 and two participants.
  const replies = world.chat.messages.filter((reply) => reply.parent === _id && !reply.deletedAt);
  return {
    id: _id,
    cid: cidOf(channel),
    type: deletedAt ? 'deleted' : parent ? 'reply' : 'regular',
    user: chatUser(world, author),
    text: deletedAt ? '' : text,
    html: '',
    attachments: deletedAt ? [] : attachments,
    parent_id: parent,
    mentioned_users: [],
    created_at: createdAt,
    updated_at: updatedAt ?? createdAt,
    deleted_at: deletedAt,
    silent: false,
    shadowed: false,
    pinned: false,
    reply_count: replies.length,
    thread_participants: [...new Set(replies.map((reply) => reply.author))].map((id) => chatUser(world, id)),
    latest_reactions: reactions,
    own_reactions: reactions.filter(({ user_id }) => user_id === viewer),
    reaction_counts: counts,
    reaction_scores: counts,
    reaction_groups: Object.fromEntries(
      Object.entries(counts).map(([type, number]) => {
        // Follows the order of the list and does not sort by date. With a single reaction `rest`
        // is empty, so that one is both first and last. The default is there for the type checker:
        // a type in `counts` has at least one reaction.
        const [first = createdAt, ...rest] = message.reactions
          .filter((one) => one.type === type)
          .map((one) => one.createdAt);
        return [
          type,
          { count: number, sum_scores: number, first_reaction_at: first, last_reaction_at: rest.at(-1) ?? first },
        ];
      }),
    ),
  };
}

/** A conversation as a client opens it, with some of its messages. */
export function channelState(
  world: World,
  channel: ChatChannel,
  viewer: string,
  messages: ChatMessage[],
): Omit<ChannelAPIResponse, 'duration'> {
  const members = channel.members.map((id): ChannelMemberResponse => ({
    user: chatUser(world, id),
    user_id: id,
    role: id === channel.createdBy ? 'owner' : 'member',
    channel_role: 'channel_member',
    created_at: channel.createdAt,
    updated_at: channel.createdAt,
    banned: false,
    shadow_banned: false,
    notifications_muted: false,
  }));
  return {
    channel: channelRecord(world, channel, viewer),
    members,
    membership: members.find(({ user_id }) => user_id === viewer),
    messages: messages.map((message) => messageRecord(world, message, viewer)),
    pinned_messages: [],
    hidden: channel.hiddenFrom.includes(viewer),
    watcher_count: 1,
    read: channel.members.map((id) => {
      // Somebody who has read nothing yet counts as having read up to the creation of the channel.
      // `unreadIn` starts from the same moment, so the two fields agree.
      const last_read = channel.readUntil[id] ?? channel.createdAt;
      // Compares the dates as strings, which works as long as all are ISO strings of the same
      // form. With messages at 10:00, 10:05 and 10:10 and a reading time of 10:07, this is the one
      // from 10:05.
      const last = messagesIn(world, channel._id).findLast(({ createdAt }) => createdAt <= last_read);
      return {
        user: chatUser(world, id),
        last_read,
        last_read_message_id: last?._id,
        unread_messages: unreadIn(world, channel, id),
      };
    }),
  };
}
