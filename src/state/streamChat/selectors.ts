import type { RootState } from '../types';

/** The token of whoever was last connected; it can outlive their log-out. */
export const selectStreamChatToken = (state: RootState): string | null => state.streamChat.streamToken;

export const selectIsStreamChatConnected = (state: RootState): boolean => state.streamChat.isConnected;
