import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface StreamChatState {
  streamToken: string | null;
  isConnected: boolean;
}

const initialState: StreamChatState = { streamToken: null, isConnected: false };

const streamChatSlice = createSlice({
  name: 'streamChat',
  initialState,
  reducers: {
    updateStreamChatToken(state, { payload }: PayloadAction<string>) {
      state.streamToken = payload;
    },
    updateIsStreamChatConnected(state, { payload }: PayloadAction<boolean>) {
      state.isConnected = payload;
    },
  },
});

export const { updateStreamChatToken, updateIsStreamChatConnected } = streamChatSlice.actions;
export const streamChatReducer = streamChatSlice.reducer;
