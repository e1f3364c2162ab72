import { createAsyncThunk } from '@reduxjs/toolkit';
import { isAxiosError } from 'axios';

import { http, outsideHttp } from '@/api/http';
import { getItem, readStored, removeItem, setItem } from '@/app/storage';
import { push } from '@/platform/push';
import { makeTurns } from '@/platform/turns';

import { leaveChatPushes } from './leaveChatPushes';
import { withdrawToken } from './removeNotifications';

/** Kept as long as messages for a former member can still reach this phone. */
const DUE = 'pushTokenToDrop';

interface FormerMember {
  /** The push token under which the server knows this phone. */
  token?: string;
  /** The `Authorization` header with which the server removes it. */
  authorization?: string;
  /** Their token for the chat service. Without one, the server issues it. */
  chatToken?: string;
}

/** A damaged entry counts as none: it would otherwise keep every later member from their messages. */
const readDue = () => readStored<FormerMember>(DUE);

/** What the server refuses once (the member's own token has run out, say) it would refuse again. */
const isWorthAnotherTry = (error: unknown) => isAxiosError(error) && (error.response?.status ?? 500) >= 500;

async function tellServer({ token, authorization }: FormerMember): Promise<void> {
  if (!token || !authorization) return;
  const headers = { ...http.defaults.headers.common, Authorization: authorization };
  try {
    await withdrawToken(token, outsideHttp, { headers });
  } catch (error) {
    if (isWorthAnotherTry(error)) throw error;
  }
}

async function tellChat({ token, authorization, chatToken }: FormerMember): Promise<void> {
  if (!token) return;
  try {
    await leaveChatPushes(token, authorization, chatToken);
  } catch (error) {
    if (!isAxiosError(error) || isWorthAnotherTry(error)) throw error;
  }
}

/**
 * Tells the server, the chat and the push service, so that messages stop even when one of them cannot be reached.
 * It is done once the push token has ended. An iPhone keeps its token: there the other two have to know.
 */
async function drop(member: FormerMember): Promise<void> {
  const [deleted, ...told] = await Promise.allSettled([push.deleteToken(), tellServer(member), tellChat(member)]);
  if (deleted.status === 'rejected') throw deleted.reason;
  const failed = told.find((answer) => answer.status === 'rejected');
  if (!deleted.value && failed) throw failed.reason;
  await removeItem(DUE);
}

/** Nobody registers this phone while another member is still being signed off. */
const inTurn = makeTurns();

/** Signs this phone off for a former member, if that is due. Rejects as long as it cannot be done. */
export const dropFormerToken = (): Promise<boolean> =>
  inTurn(async () => {
    const due = readDue();
    if (due) await drop(due);
    return due !== undefined;
  });

interface Leaving {
  memberToken: Promise<string | undefined>;
  /** Their token for the chat service, if they were connected. */
  chatToken?: string;
}

/**
 * Part of the log-out: the server is told with the member's own token, which the shared client no longer has. What
 * fails now is done later.
 */
export const forgetDevice = createAsyncThunk('notification/forgetDevice', ({ memberToken, chatToken }: Leaving) =>
  inTurn(async () => {
    const token = await getItem('notificationToken');
    // Without a token this member was never registered here, and the one before may still have to be signed off.
    const due: FormerMember = (!token && readDue()) || { token, chatToken };
    await setItem(DUE, due);
    await removeItem('notificationToken');
    if (token) {
      due.authorization = `bearer ${await memberToken}`;
      await setItem(DUE, due);
    }
    await drop(due).catch(() => {});
  }),
);
