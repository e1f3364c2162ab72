import { logException } from '@/api/errors';
import { chat } from '@/platform/chat/chat';
import { selectPushToken } from '@/state/notification/selectors';
import { selectIsStreamChatConnected } from '@/state/streamChat/selectors';
import type { AppThunk } from '@/state/types';

/** Asks the chat service to send its push messages to this phone. */
export const registerDevice = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const token = selectPushToken(getState());
  if (!token || !selectIsStreamChatConnected(getState())) return;
  await chat.addDevice(token).catch(logException);
};
