import { createAsyncThunk } from '@reduxjs/toolkit';
import type { AxiosRequestConfig } from 'axios';

import { isRefusal } from '@/api/answers';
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
 * Switches a member's push messages off. Until the server and the chat service have both accepted that, the phone keeps
 * its token, and the action is rejected, so that the switch goes back and can be pressed again.
 */
export const removeNotifications = createAsyncThunk('notification/remove', async (_: void, { getState }) => {
  const token = await getItem('notificationToken');
  if (!token) return;
  await withdrawToken(token);
  const authorization = String(http.defaults.headers.common.Authorization);
  await leaveChatPushes(token, authorization, selectStreamChatToken(getState() as RootState));
  await removeItem('notificationToken');
  quietly(() => marketing.logOut());
});
