/*
 * Hands the number of unread direct messages to the store as an action.
 */
import { DIRECT_MESSAGING_UNREAD_COUNT } from '@/state/messaging/actionTypes';
import type { AppThunk } from '@/state/types';

export const setDMUnreadCount =
  (count: number): AppThunk =>
  (dispatch) => {
    dispatch({ type: DIRECT_MESSAGING_UNREAD_COUNT, data: count });
  };
