import { logException } from '@/api/errors';
import { chat } from '@/platform/chat/chat';
import { selectPushToken } from '@/state/notification/selectors';
import { selectIsStreamChatConnected } from '@/state/streamChat/selectors';
import type { AppThunk } from '@/state/types';

/** Has the chat service send this phone its push messages. */
export const registerDevice = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const token = selectPushToken(getState());
  if (!token || !selectIsStreamChatConnected(getState())) return;
  await chat.addDevice(token).catch(logException);
};
