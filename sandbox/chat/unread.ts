import type { ChatChannel, ChatMessage } from '../world/rows/chat';
import type { World } from '../world/World';

export const channelsOf = ({ chat }: World, user: string): ChatChannel[] =>
  chat.channels.filter(({ members }) => members.includes(user));

/** The messages of a conversation, without replies: those are in their threads. */
export const messagesIn = ({ chat }: World, channel: string): ChatMessage[] =>
  chat.messages.filter((message) => message.channel === channel && !message.parent);

export const isMuted = ({ chat }: World, by: string, target: string): boolean =>
  chat.mutes.find((mute) => mute.by === by && mute.target === target) !== undefined;

/** Messages that came during a mute never count as unread. Those from before still do. */
export function unreadIn(world: World, channel: ChatChannel, user: string): number {
  const readUntil = channel.readUntil[user] ?? channel.createdAt;
  return messagesIn(world, channel._id).filter(
    ({ author, createdAt, deletedAt, quietFor = [] }) =>
      author !== user && !deletedAt && createdAt > readUntil && !quietFor.includes(user),
  ).length;
}

/** The totals that come with most events. */
export function unreadTotals(world: World, user: string) {
  const counts = channelsOf(world, user).map((channel) => unreadIn(world, channel, user));
  const total = counts.reduce((sum, count) => sum + count, 0);
  return { unread_count: total, total_unread_count: total, unread_channels: counts.filter(Boolean).length };
}
