import type { RootState } from '../types';

/** The token of the member who was connected last; it may still be there after their log-out. */
export const selectStreamChatToken = (state: RootState): string | null => state.streamChat.streamToken;

export const selectIsStreamChatConnected = (state: RootState): boolean => state.streamChat.isConnected;
