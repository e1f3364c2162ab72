import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { appState } from '@/platform/appState';
import type { ChatChannel } from '@/platform/chat/chat.types';
import { chatKit } from '@/platform/chat/chatKit';
import { markRead } from '@/services/chat/unread';
import { useAppDispatch } from '@/state/hooks';

import { Talk } from './talk/Talk';
import { useChannelState } from './talk/useChannelState';
import { changeUnsent, sendMessage, unsentAt, useSending } from './unsent';
import type { ThreadState } from './useThread';

interface Props {
  channel: ChatChannel;
  threadState: ThreadState;
}

/** Whoever looks at the conversation has read it. */
function useReadMarks(channel: ChatChannel, isSeen: boolean): void {
  const dispatch = useAppDispatch();
  const { unread } = useChannelState(channel);
  const read = useEffectEvent(() => {
    if (isSeen && unread > 0 && appState.current() !== 'background') dispatch(markRead(channel)).catch(() => {});
  });
  useEffect(() => read(), [isSeen, unread]);
  useEffect(() => appState.onChange(() => read()), []);
}

/** What two members write to each other: on phones as the chat service draws it. */
export function Conversation({ channel, threadState: [threadId, setThreadId] }: Props) {
  const place = threadId ? `${channel.id}/${threadId}` : channel.id;
  const isSeen = useIsFocused();
  useReadMarks(channel, isSeen);
  useSending(channel, place);

  if (!chatKit) return <Talk channel={channel} openThread={setThreadId} place={place} threadId={threadId} />;
  return (
    <chatKit.Conversation
      channel={channel}
      isSeen={isSeen}
      keepText={(text) => changeUnsent(channel.id, { text })}
      openThread={setThreadId}
      readText={() => unsentAt(channel.id).text}
      send={(message) => sendMessage(channel, place, message)}
      threadId={threadId}
    />
  );
}
