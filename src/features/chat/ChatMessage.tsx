import { useState, useSyncExternalStore } from 'react';

import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { navigateToUser } from '@/features/people/public/navigateToUser';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import type { ChatChannel, ChatUser } from '@/platform/chat/chat.types';

import { ChatScreen } from './ChatScreen';
import { Conversation } from './Conversation';
import { otherMember } from './otherMember';
import { useConnectUser } from './public/useConnectUser';
import { useStreamChat } from './public/useStreamChat';
import { useOpenChannel } from './useOpenChannel';
import { useViewerStreamId } from './useViewerStreamId';

const neverChanges = () => () => {};

/** Whom the viewer talks to there; they may join, or take another name, while the conversation is open. */
function useOtherMember(channel: ChatChannel | undefined): ChatUser | undefined {
  const viewerStreamId = useViewerStreamId();
  const state = useSyncExternalStore(channel?.subscribe ?? neverChanges, () => channel?.getState());
  return state && otherMember(state, viewerStreamId);
}

/** The conversation with one member, or the one that a push message is about. */
export function ChatMessage({ navigation, route }: ScreenProps<'Chat'>) {
  const { channelId, sellerId } = route.params ?? {};
  const { client } = useStreamChat();
  useConnectUser(client);
  const { channel, hasFailed, retry } = useOpenChannel({ channelId, sellerId });
  const threadState = useState<string>();
  const other = useOtherMember(channel);

  const leave = () => {
    leaveScreen(navigation);
    return true;
  };
  useAndroidBackButton(leave);

  return (
    <ChatScreen
      goBack={leave}
      openProfile={(username) => void navigateToUser({ type: 'push', user: { username } })}
      other={other}
    >
      {channel ? (
        <Conversation channel={channel} threadState={threadState} />
      ) : hasFailed ? (
        <Retry retry={retry} />
      ) : (
        <FetchingData />
      )}
    </ChatScreen>
  );
}
