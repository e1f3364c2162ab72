import { createAction, createSlice } from '@reduxjs/toolkit';

/** Push messages. What the activity list shows is in `state.notifications`. */
interface NotificationState {
  /** The push token of this phone. */
  token: string | null;
}

const initialState: NotificationState = { token: null };

/** The results of the thunks in `services/push/`, which the state cannot import. */
const accepted = createAction<string | undefined>('notification/accept/fulfilled');
const removed = createAction('notification/remove/fulfilled');
const forgotten = createAction('notification/forgetDevice/fulfilled');

const notificationSlice = createSlice({
  name: 'notification',
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(accepted, (state, { payload }) => {
        state.token = payload ?? null;
      })
      .addCase(removed, () => initialState)
      .addCase(forgotten, () => initialState);
  },
});

export const notificationReducer = notificationSlice.reducer;
