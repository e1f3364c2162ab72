import { DIRECT_MESSAGING_UNREAD_COUNT } from './actionTypes';

export type MessagingAction = { type: typeof DIRECT_MESSAGING_UNREAD_COUNT; data: number };

interface MessagingState {
  unreadCount: number;
}

const initialState: MessagingState = { unreadCount: 0 };

export function messagingReducer(state = initialState, action: MessagingAction): MessagingState {
  switch (action.type) {
    case DIRECT_MESSAGING_UNREAD_COUNT:
      return { ...state, unreadCount: action.data };
    default:
      return state;
  }
}
