import { setItem } from '@/app/storage';
import { chat } from '@/platform/chat/chat';
import type { ChatChannel } from '@/platform/chat/chat.types';
import type { AppThunk } from '@/state/types';

import { setDMUnreadCount } from '../messaging';

/** Counts the updates of the total, to notice one that comes during a request. */
let updates = 0;

/** Stores a total of 0, too: otherwise the badge would stay after everything has been read. */
export const storeUnreadTotal =
  (total: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    updates += 1;
    await setItem('streamUnreadCount', total);
    dispatch(setDMUnreadCount(total));
  };

/** The number of unread messages in all conversations; undefined when it cannot be counted. */
export async function countUnread(): Promise<number | undefined> {
  if (!chat.userId) return undefined;
  try {
    let total = 0;
    for (let skip = 0; ;) {
      const channels = await chat.findChannels('unread', skip);
      total += channels.reduce((sum, channel) => sum + channel.getState().unread, 0);
      skip += channels.length;
      // Conversations with unread messages come first, so there are none on later pages.
      if (!channels.at(-1)?.getState().unread) return total;
    }
  } catch {
    return undefined;
  }
}

/** Counts the unread messages again. Changes nothing if that fails, or if the service sends a total meanwhile. */
export const refreshUnreadTotal = (): AppThunk<Promise<void>> => async (dispatch) => {
  const before = updates;
  const total = await countUnread();
  if (total !== undefined && updates === before) await dispatch(storeUnreadTotal(total));
};

/** Marks a conversation as read, and works out the new total if the service has not sent it by then. */
export const markRead =
  (channel: ChatChannel): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = updates;
    const { unread } = channel.getState();
    await channel.markRead();
    if (updates === before) await dispatch(storeUnreadTotal(Math.max(0, getState().messaging.unreadCount - unread)));
  };
