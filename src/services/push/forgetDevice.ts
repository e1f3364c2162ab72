import { createAsyncThunk } from '@reduxjs/toolkit';

import { http, outsideHttp } from '@/api/http';
import { getItem, removeItem, setItem } from '@/app/storage';
import { push } from '@/platform/push';

import { withdrawToken } from './removeNotifications';

/** Set as long as messages for a former member can still reach this phone. */
const DUE = 'pushTokenToDrop';

let dropping: Promise<void> | undefined;

async function drop(): Promise<void> {
  await push.deleteToken();
  await removeItem(DUE);
}

/**
 * Ends a push token that a log-out has left behind, if there is one. Rejects while the push service is out
 * of reach.
 */
export async function dropFormerToken(): Promise<boolean> {
  if (!(await getItem(DUE))) return false;
  dropping ??= drop().finally(() => {
    dropping = undefined;
  });
  await dropping;
  return true;
}

/**
 * Part of the log-out: the server is told with the member's own token, which the shared client no longer has.
 * The push service is told too, so that messages stop even when one of the two cannot be reached.
 */
export const forgetDevice = createAsyncThunk(
  'notification/forgetDevice',
  async (memberToken: Promise<string | undefined>) => {
    const token = await getItem('notificationToken');
    await setItem(DUE, 'true');
    await removeItem('notificationToken');

    const withdraw = async () => {
      const Authorization = `bearer ${await memberToken}`;
      const headers = { ...http.defaults.headers.common, Authorization };
      if (token) await withdrawToken(token, outsideHttp, { headers });
    };
    await Promise.allSettled([withdraw(), dropFormerToken()]);
  },
);
