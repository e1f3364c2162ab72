import { logException } from '@/api/errors';
import { http } from '@/api/http';
import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession } from '@/api/session/session';
import { config } from '@/app/config';
import { chat } from '@/platform/chat/chat';
import type { ChatUser, NewMessage } from '@/platform/chat/chat.types';
import { makeTurns } from '@/platform/turns';
import {
  streamChatFailed,
  updateIsStreamChatConnected,
  updateStreamChatToken,
} from '@/state/streamChat/streamChatSlice';
import type { AppThunk, RootState } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

import { finishBlocks, isBlockDue } from './blocks';
import { isMessageWaiting, sendUnsent } from './sending';
import { storeUnreadTotal } from './unread';
import { changeUnsent, onUnsentChange, unsentAt } from './unsent';

/*
 * The app has one connection to the chat service, and only while something needs it. Code that needs it calls
 * `keepChatConnected`. Only `updateChatConnection` connects and disconnects, one step after the other.
 */

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 60_000;

const inTurn = makeTurns();
const planRetry = makeRetryPlan();
/** How many components and tasks need the connection now. */
let useCount = 0;
let pause = FIRST_PAUSE;
let stopListening = () => {};

/** The viewer as the chat service knows them, if they have an id there. */
function selectStreamUser(state: RootState): ChatUser | undefined {
  const { streamId, username, avatar } = selectViewer(state);
  return streamId ? { id: streamId, name: username, image: avatar } : undefined;
}

/**
 * Fetches the chat token of the member who is logged in. The request outlives the session, because the chat client
 * would wait for the answer for ever.
 */
const fetchToken = (): AppThunk<Promise<string>> => async (dispatch) => {
  const session = currentSession();
  const { data } = await http.post(config.api.v2.messages.token, undefined, { outlivesSession: true });
  if (session.isOver || typeof data?.token !== 'string') throw new Error('There is no token for the chat');
  dispatch(updateStreamChatToken(data.token));
  return data.token;
};

const connect =
  (member: ChatUser): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { signal } = currentSession();
    stopListening();
    const listeners = [
      chat.onUnreadTotal((total) => {
        if (!signal.aborted) void dispatch(storeUnreadTotal(total));
      }),
      chat.onRecovery(() => void dispatch(sendUnsent())),
    ];
    stopListening = () => listeners.forEach((stop) => stop());
    try {
      await chat.connect(member, () => dispatch(fetchToken()));
    } catch (error) {
      if (signal.aborted) return;
      logException(error);
      // The first failure is not shown: the next try follows a second later, and mostly succeeds.
      if (pause > FIRST_PAUSE) dispatch(streamChatFailed());
      planRetry(pause, () => void dispatch(updateChatConnection()), signal);
      pause = Math.min(pause * 2, LONGEST_PAUSE);
      return;
    }
    pause = FIRST_PAUSE;
    // If the member has logged out meanwhile, the next `updateChatConnection` disconnects them.
    if (signal.aborted) return;
    dispatch(updateIsStreamChatConnected(true));
    void dispatch(finishBlocks());
    void dispatch(sendUnsent());
  };

/** Connects the viewer if anything needs the chat, and disconnects anybody else. */
export const updateChatConnection = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  inTurn(async () => {
    const member = useCount > 0 ? selectStreamUser(getState()) : undefined;
    if (chat.userId && chat.userId !== member?.id) {
      dispatch(updateIsStreamChatConnected(false));
      await chat.disconnect();
    }
    if (member && !chat.userId) await dispatch(connect(member));
  });

/** Keeps the chat connected until the returned function is called. */
export const keepChatConnected = (): AppThunk<() => void> => (dispatch) => {
  useCount += 1;
  void dispatch(updateChatConnection());
  let isReleased = false;
  return () => {
    if (isReleased) return;
    isReleased = true;
    useCount -= 1;
    void dispatch(updateChatConnection());
  };
};

/** Tells the chat service of new blocks, even if the chat is closed: until then, blocked members can still write. */
export const connectToFinishBlocks = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const viewer = selectStreamUser(getState());
  if (!viewer || !isBlockDue(viewer.id)) return;
  const release = dispatch(keepChatConnected());
  await dispatch(updateChatConnection());
  await dispatch(finishBlocks());
  release();
};

/** Resolves when no message waits to be sent any longer, or its writer has logged out. */
const allSent = (signal: AbortSignal): Promise<void> =>
  new Promise((resolve) => {
    const check = () => {
      if (!signal.aborted && isMessageWaiting()) return;
      stop();
      signal.removeEventListener('abort', check);
      resolve();
    };
    const stop = onUnsentChange(check);
    signal.addEventListener('abort', check);
    check();
  });

/** Keeps the chat connected until the viewer's messages are sent, even if they have left the conversation. */
export const connectToSendMessages = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectStreamUser(getState()) || !isMessageWaiting()) return;
  const release = dispatch(keepChatConnected());
  await allSent(currentSession().signal);
  release();
};

/** Sends a message, now or as soon as there is a connection. Resolves with whether the service has it. */
export const sendMessage =
  (conversation: string, message: NewMessage): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    changeUnsent(conversation, { messages: [...unsentAt(conversation).messages, { ...message, time: Date.now() }] });
    void dispatch(connectToSendMessages());
    await dispatch(sendUnsent());
    return !unsentAt(conversation).messages.some(({ id }) => id === message.id);
  };

/** Connects now instead of at the next planned try. */
export const retryChat = (): AppThunk => (dispatch) => {
  dispatch(updateIsStreamChatConnected(false));
  void dispatch(updateChatConnection());
};

/** Part of the log-out. Ends the connection, even one that is still being made, so that nothing more arrives. */
export const disconnectChat = (): AppThunk => (dispatch) => {
  dispatch(updateIsStreamChatConnected(false));
  void chat.disconnect();
  void dispatch(updateChatConnection());
};
