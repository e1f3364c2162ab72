import { useEffect, useMemo } from 'react';

import { delay } from '@/app/utils/delay';
import type { ChatClient, ChatUser } from '@/platform/chat/chat.types';
import { type BlockedMember, noteBlock } from '@/services/chat/blocks';
import {
  connectToFinishBlocks,
  connectToSendMessages,
  keepChatConnected,
  updateChatConnection,
} from '@/services/chat/connection';
import { registerDevice } from '@/services/chat/device';
import { initChannel } from '@/services/chat/initChannel';
import { countUnread } from '@/services/chat/unread';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectPushToken } from '@/state/notification/selectors';
import { selectIsStreamChatConnected } from '@/state/streamChat/selectors';
import { selectViewer } from '@/state/users/selectors';

interface Options {
  /** Uses a connection that another component keeps open, but opens none. */
  doNotConnectStreamUser?: boolean;
}

interface ChatConnection {
  streamUser: ChatUser | undefined;
  /** Resolves with 0 if the number is not known. */
  getUnreadMsgCount: () => Promise<number>;
  /**
   * `blockUser` and `unblockUser` take the viewer's chat id (`streamId`) first, and always resolve: what fails is tried
   * again later. `unblockUser` lifts a block only if the product's server no longer has it.
   */
  blockUser: (viewerStreamId: string | undefined, user: BlockedMember) => Promise<void>;
  unblockUser: (viewerStreamId: string | undefined, user: BlockedMember) => Promise<void>;
  initChannel: typeof initChannel;
}

/** A press on "Block" waits for the chat service at most this long. */
const BLOCK_TIMEOUT_MS = 4000;

/**
 * Keeps the viewer connected to the chat while the component is there. `_client` is unused, since the app has only one
 * client.
 */
export function useConnectUser(_client: ChatClient, { doNotConnectStreamUser = false }: Options = {}): ChatConnection {
  const dispatch = useAppDispatch();
  const { streamId, username, avatar } = useAppSelector(selectViewer);
  const isConnected = useAppSelector(selectIsStreamChatConnected);
  const pushToken = useAppSelector(selectPushToken);

  useEffect(
    () => (doNotConnectStreamUser ? undefined : dispatch(keepChatConnected())),
    [dispatch, doNotConnectStreamUser],
  );
  useEffect(() => {
    void dispatch(updateChatConnection());
    void dispatch(connectToFinishBlocks());
    void dispatch(connectToSendMessages());
  }, [dispatch, streamId]);
  useEffect(() => {
    if (isConnected && pushToken) void dispatch(registerDevice());
  }, [dispatch, isConnected, pushToken]);

  return useMemo(() => {
    const change = (isBlocked?: true) => async (viewerStreamId: string | undefined, user: BlockedMember) => {
      if (!viewerStreamId || !user._id) return;
      noteBlock(viewerStreamId, user, isBlocked);
      await Promise.race([dispatch(connectToFinishBlocks()), delay(BLOCK_TIMEOUT_MS)]);
    };
    return {
      streamUser: streamId ? { id: streamId, name: username, image: avatar } : undefined,
      getUnreadMsgCount: async () => (await countUnread()) ?? 0,
      blockUser: change(true),
      unblockUser: change(),
      initChannel,
    };
  }, [dispatch, streamId, username, avatar]);
}
