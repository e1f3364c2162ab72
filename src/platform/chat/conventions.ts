import type { ChannelFilters, ChannelSort } from 'stream-chat';

import type { ChannelQuery } from './chat.types';

/** The type of every conversation, which the product's servers rely on too. */
export const CHANNEL_TYPE = 'messaging';

/** Ids may come from outside, and stand in paths. */
export const isChannelId = (id: string): boolean => /^[\w!-]{1,64}$/.test(id);

export const filtersFor = (query: ChannelQuery, userId: string): ChannelFilters => {
  const members = { $in: [userId] };
  if (query === 'all') return { members };
  if (query === 'unread') return { type: CHANNEL_TYPE, members };
  return { members, muted: false, hidden: false, last_message_at: { $gt: '2020-01-01T00:00:00.00Z' } };
};

export const sortFor = (query: ChannelQuery): ChannelSort => {
  // Whatever is written meanwhile moves none to a page that has been read.
  if (query === 'all') return [{ created_at: 1 }];
  return query === 'unread' ? [{ unread_count: -1 }] : [{ last_message_at: -1 }];
};
