import { getItem } from '@/app/storage';
import { setDMUnreadCount } from '@/services/messaging';
import type { AppDispatch } from '@/state/types';

/** Shows the number of unread messages that the chat reported last. */
export async function restoreUnreadCount(dispatch: AppDispatch): Promise<void> {
  const stored = await getItem('streamUnreadCount');
  dispatch(setDMUnreadCount(parseInt(stored || '0', 10)));
}
