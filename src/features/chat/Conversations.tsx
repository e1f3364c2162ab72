import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { chatKit } from '@/platform/chat/chatKit';
import type { ChatChannel } from '@/platform/chat/chat.types';
import { pictureChanged, purposeChanged } from '@/platform/latePress';
import { Reachable } from '@/platform/reachable';
import { refreshUnreadTotal } from '@/services/chat/unread';
import { useAppDispatch } from '@/state/hooks';
import { navigateToUser } from '@/features/people/public/navigateToUser';

import { ChatScreen } from './ChatScreen';
import { Conversation } from './Conversation';
import { otherMember } from './otherMember';
import { PreviewTitle } from './PreviewTitle';
import { useConnectUser } from './public/useConnectUser';
import { useStreamChat } from './public/useStreamChat';
import { Inbox } from './talk/Inbox';
import { useOtherMember } from './useOtherMember';
import { useThread } from './useThread';
import { useViewerStreamId } from './useViewerStreamId';

/** The inbox. A conversation that is chosen there opens on the same screen. */
export function Conversations({ navigation }: ScreenProps<'Conversations'>) {
  const dispatch = useAppDispatch();
  const { client } = useStreamChat();
  useConnectUser(client);
  const viewerStreamId = useViewerStreamId();
  const [chosen, setChosen] = useState<{ channel: ChatChannel; viewerStreamId?: string }>();
  // When another member logs in, the open conversation closes.
  const channel = chosen?.viewerStreamId === viewerStreamId ? chosen?.channel : undefined;
  const other = useOtherMember(channel);
  const threadState = useThread(channel);
  const [threadId, setThreadId] = threadState;

  const select = (next: ChatChannel) => {
    // Without another member, there is nobody to write to.
    if (!otherMember(next.getState(), viewerStreamId)) return;
    setChosen({ channel: next, viewerStreamId });
    pictureChanged();
    void dispatch(refreshUnreadTotal());
  };
  const goBack = () => {
    if (threadId) setThreadId(undefined);
    else if (channel) setChosen(undefined);
    else leaveScreen(navigation);
    // Tells the press guard that the same arrow now leads somewhere else.
    purposeChanged();
  };
  return (
    <ChatScreen
      goBack={goBack}
      isInConversation={Boolean(channel)}
      openProfile={(username) => void navigateToUser({ user: { username } })}
      other={other}
    >
      {/* The inbox stays mounted below an open conversation, and so keeps its scroll position. */}
      <View aria-hidden={Boolean(channel)} style={StyleSheet.absoluteFill}>
        <Reachable when={!channel}>
          {chatKit ? <chatKit.Inbox Title={PreviewTitle} onSelect={select} /> : <Inbox onSelect={select} />}
        </Reachable>
      </View>
      {channel && (
        <View style={styles.conversation}>
          <Conversation channel={channel} threadState={threadState} />
        </View>
      )}
    </ChatScreen>
  );
}

const styles = StyleSheet.create({ conversation: { flex: 1, backgroundColor: COLORS.white } });
