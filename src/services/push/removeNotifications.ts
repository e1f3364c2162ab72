import { createAsyncThunk } from '@reduxjs/toolkit';
import type { AxiosRequestConfig } from 'axios';

import { isRefusal } from '@/api/answers';
import { logException } from '@/api/errors';
import { http } from '@/api/http';
import { config } from '@/app/config';
import { getItem, removeItem } from '@/app/storage';
import { device } from '@/platform/device';
import { marketing } from '@/platform/marketing';
import { selectStreamChatToken } from '@/state/streamChat/selectors';
import type { RootState } from '@/state/types';
import { quietly } from '@/tracking/quietly';

import { leaveChatPushes } from './leaveChatPushes';

/** Asks the server to send a member nothing more to this phone. */
export async function withdrawToken(token: string, client = http, options?: AxiosRequestConfig): Promise<void> {
  const address = `${config.api.users}notificationTokens?platform=${device.os}`;
  const body = { type: 'remove', [device.os === 'ios' ? 'iosToken' : 'androidToken']: token };
  const { data } = await client.put(address, body, options);
  if (isRefusal(data)) throw new Error('The server keeps the push token');
}

/**
 * Switches a member's push messages off. If the server does not accept that, the phone keeps its token, and the action
 * is rejected, so that the switch can go back. Otherwise the chat service is told, too, if it can be reached.
 */
export const removeNotifications = createAsyncThunk('notification/remove', async (_: void, { getState }) => {
  const token = await getItem('notificationToken');
  if (!token) return;
  await withdrawToken(token);
  await removeItem('notificationToken');
  quietly(() => marketing.logOut());
  const authorization = String(http.defaults.headers.common.Authorization);
  void leaveChatPushes(token, authorization, selectStreamChatToken(getState() as RootState)).catch(logException);
});
