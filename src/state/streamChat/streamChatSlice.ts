/*
 * Keeps the chat token beside two flags for the connection. Each action writes its own part and
 * leaves the token of an earlier connection in place, so a token alone does not mean that the chat
 * is connected.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface StreamChatState {
  streamToken: string | null;
  isConnected: boolean;
  /** Whether the last attempt to connect has failed. */
  hasFailed: boolean;
}

const initialState: StreamChatState = { streamToken: null, isConnected: false, hasFailed: false };

const streamChatSlice = createSlice({
  name: 'streamChat',
  initialState,
  reducers: {
    updateStreamChatToken(state, { payload }: PayloadAction<string>) {
      state.streamToken = payload;
    },
    updateIsStreamChatConnected(state, { payload }: PayloadAction<boolean>) {
      state.isConnected = payload;
      // Any report clears the failure, even `false`, so an ordinary disconnection does not look
      // like a failed attempt.
      state.hasFailed = false;
    },
    streamChatFailed(state) {
      state.hasFailed = true;
    },
  },
});

export const { updateStreamChatToken, updateIsStreamChatConnected, streamChatFailed } = streamChatSlice.actions;
export const streamChatReducer = streamChatSlice.reducer;
