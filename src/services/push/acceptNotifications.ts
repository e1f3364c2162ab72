import { createAsyncThunk } from '@reduxjs/toolkit';

import { logException } from '@/api/errors';
import { http } from '@/api/http';
import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession } from '@/api/session/session';
import { config } from '@/app/config';
import { getItem, setItem } from '@/app/storage';
import { device } from '@/platform/device';
import type { AppDispatch, AppThunk, RootState } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

const HOUR = 3_600_000;
const planRetry = makeRetryPlan();

/** Registers a push token with the server. After a failure it tries again when the app returns to the foreground. */
const register =
  (token: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { signal } = currentSession();
    try {
      await http.put(`${config.api.users}update/notificationToken`, { os: device.os, token });
    } catch (error) {
      logException(error);
      planRetry(HOUR, () => void dispatch(acceptNotifications()), signal);
    }
  };

/** Stores this phone's push token, and registers it for the viewer. If no token is given, uses the stored one. */
export const acceptNotifications = createAsyncThunk<
  string | undefined,
  string | undefined,
  { state: RootState; dispatch: AppDispatch }
>('notification/accept', async (given, { dispatch, getState }) => {
  const token = given ?? (await getItem('notificationToken'));
  if (!token) return undefined;
  if (selectViewerId(getState())) void dispatch(register(token));
  void setItem('notificationToken', token);
  return token;
});
