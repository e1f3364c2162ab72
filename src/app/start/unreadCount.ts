import { getItem } from '@/app/storage';
import { setDMUnreadCount } from '@/services/messaging';
import type { AppDispatch } from '@/state/types';

/** The number of unread messages as the chat last knew it. */
export async function restoreUnreadCount(dispatch: AppDispatch): Promise<void> {
  const stored = await getItem('streamUnreadCount');
  dispatch(setDMUnreadCount(parseInt(stored || '0', 10)));
}
