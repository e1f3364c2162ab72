import type { ChannelFilters, ChannelSort } from 'stream-chat';

import type { ChannelQuery } from './chat.types';

/** The type of every conversation, which the product's servers rely on too. */
export const CHANNEL_TYPE = 'messaging';

/** Checks ids, which may come from links and push messages, and become part of the paths of requests. */
export const isChannelId = (id: string): boolean => /^[\w!-]{1,64}$/.test(id);

export const filtersFor = (query: ChannelQuery, userId: string): ChannelFilters => {
  const members = { $in: [userId] };
  if (query === 'all') return { members };
  if (query === 'unread') return { type: CHANNEL_TYPE, members };
  // The date leaves out empty conversations, which have no last message.
  return { members, muted: false, hidden: false, last_message_at: { $gt: '2020-01-01T00:00:00.00Z' } };
};

export const sortFor = (query: ChannelQuery): ChannelSort => {
  // New messages do not change this order, so no conversation is missed between two pages.
  if (query === 'all') return [{ created_at: 1 }];
  return query === 'unread' ? [{ unread_count: -1 }] : [{ last_message_at: -1 }];
};
