import { setItem } from '@/app/storage';
import { chat } from '@/platform/chat/chat';
import type { ChatChannel } from '@/platform/chat/chat.types';
import type { AppThunk } from '@/state/types';

import { setDMUnreadCount } from '../messaging';

/** How often the service has told a total by itself. */
let heard = 0;

/** Also none at all: otherwise the badge would stay after everything has been read. */
export const keepUnreadTotal =
  (total: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    heard += 1;
    await setItem('streamUnreadCount', total);
    dispatch(setDMUnreadCount(total));
  };

/** How many messages the viewer has not read in all conversations; nothing when nobody can say. */
export async function countUnread(): Promise<number | undefined> {
  if (!chat.userId) return undefined;
  try {
    let total = 0;
    for (let skip = 0; ;) {
      const channels = await chat.findChannels('unread', skip);
      total += channels.reduce((sum, channel) => sum + channel.getState().unread, 0);
      skip += channels.length;
      // Those with unread messages come first.
      if (!channels.at(-1)?.getState().unread) return total;
    }
  } catch {
    return undefined;
  }
}

/** Counts anew. A failed count changes nothing, and neither does one that the service has overtaken. */
export const refreshUnreadTotal = (): AppThunk<Promise<void>> => async (dispatch) => {
  const before = heard;
  const total = await countUnread();
  if (total !== undefined && heard === before) await dispatch(keepUnreadTotal(total));
};

/** The service tells the new total on the chat's line, which may be gone before. */
export const markRead =
  (channel: ChatChannel): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = heard;
    const { unread } = channel.getState();
    await channel.markRead();
    if (heard === before) await dispatch(keepUnreadTotal(Math.max(0, getState().messaging.unreadCount - unread)));
  };
