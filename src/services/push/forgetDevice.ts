import { createAsyncThunk } from '@reduxjs/toolkit';
import { isAxiosError } from 'axios';

import { http, outsideHttp } from '@/api/http';
import { getItem, readStored, removeItem, setItem } from '@/app/storage';
import { push } from '@/platform/push';
import { makeTurns } from '@/platform/turns';

import { leaveChatPushes } from './leaveChatPushes';
import { withdrawToken } from './removeNotifications';

/** Stored as long as messages for a former member can still reach this phone. */
const FORMER_MEMBER_KEY = 'pushTokenToDrop';

interface FormerMember {
  /** The push token under which the server knows this phone. */
  token?: string;
  /** The `Authorization` header with which the server removes it. */
  authorization?: string;
  /** Their token for the chat service. If it is missing, the server issues one. */
  chatToken?: string;
}

/** Ignores a damaged entry: otherwise no later member would get any messages. */
const readFormerMember = () => readStored<FormerMember>(FORMER_MEMBER_KEY);

/** A refusal is final: the member's own token has expired, for example. */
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
 * Tells the server, the chat and the push service that the member has left, so that messages stop even if one of them
 * cannot be reached. It is enough if the push token has become invalid. But an iPhone gets the same token again, so
 * there the server and the chat must both know.
 */
async function signOff(member: FormerMember): Promise<void> {
  const [deletion, ...told] = await Promise.allSettled([push.deleteToken(), tellServer(member), tellChat(member)]);
  if (deletion.status === 'rejected') throw deletion.reason;
  const isTokenInvalid = deletion.value;
  const failed = told.find((answer) => answer.status === 'rejected');
  if (!isTokenInvalid && failed) throw failed.reason;
  await removeItem(FORMER_MEMBER_KEY);
}

/**
 * A log-out signs its member off here. Whoever logs in next waits for that before this phone is registered for them.
 */
const inTurn = makeTurns();

/**
 * Stops the push messages of whoever was logged in on this phone before, if their log-out could not do it. Resolves
 * with whether that was necessary, and rejects if it fails again.
 */
export const dropFormerToken = (): Promise<boolean> =>
  inTurn(async () => {
    const due = readFormerMember();
    if (due) await signOff(due);
    return due !== undefined;
  });

interface Leaving {
  memberToken: Promise<string | undefined>;
  /** Their token for the chat service, if they were connected. */
  chatToken?: string;
}

/**
 * Part of the log-out. Uses the member's own token, since the shared client no longer has it. If it fails,
 * `dropFormerToken` tries again.
 */
export const forgetDevice = createAsyncThunk('notification/forgetDevice', ({ memberToken, chatToken }: Leaving) =>
  inTurn(async () => {
    const token = await getItem('notificationToken');
    // Without a token this member was never registered here, and the one before may still have to be signed off.
    const due: FormerMember = (!token && readFormerMember()) || { token, chatToken };
    await setItem(FORMER_MEMBER_KEY, due);
    await removeItem('notificationToken');
    if (token) {
      due.authorization = `bearer ${await memberToken}`;
      await setItem(FORMER_MEMBER_KEY, due);
    }
    await signOff(due).catch(() => {});
  }),
);
