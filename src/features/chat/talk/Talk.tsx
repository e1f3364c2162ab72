import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { appState } from '@/platform/appState';
import type { ChatChannel } from '@/platform/chat/chat.types';

import { useStreamChat } from '../public/useStreamChat';
import { MessageField } from './MessageField';
import { Messages } from './Messages';
import { ThreadMessages } from './ThreadMessages';
import { sendUnsent } from './unsent';
import { useChannelState } from './useChannelState';

interface Props {
  channel: ChatChannel;
  /** The message whose answers are shown in place of the conversation. */
  threadId?: string;
  openThread: (messageId: string) => void;
}

/** Whoever looks at the conversation has read it. */
function useReadMarks(channel: ChatChannel): void {
  const isFocused = useIsFocused();
  const { unread } = useChannelState(channel);
  const read = useEffectEvent(() => {
    if (isFocused && unread > 0 && appState.current() !== 'background') void channel.markRead().catch(() => {});
  });
  useEffect(() => read(), [isFocused, unread]);
  useEffect(() => appState.onChange(() => read()), []);
}

/** What two members write to each other, and the field to write more. */
export function Talk({ channel, threadId, openThread }: Props) {
  const { client } = useStreamChat();
  const place = threadId ? `${channel.id}/${threadId}` : channel.id;
  useReadMarks(channel);

  useEffect(() => {
    const send = () => void sendUnsent(channel, place);
    send();
    return client.onRecovery(send);
  }, [client, channel, place]);

  return (
    <>
      {threadId ? (
        <ThreadMessages channel={channel} key={threadId} messageId={threadId} place={place} />
      ) : (
        <Messages channel={channel} openThread={openThread} place={place} />
      )}
      <MessageField channel={channel} key={place} place={place} threadId={threadId} />
    </>
  );
}
