/*
 * Feeds the channel's loaded messages to `MessageColumn` and fetches older ones when the column
 * reports that its top is near.
 */
import { useState } from 'react';

import { Retry } from '@/components/Retry';
import { FetchingData } from '@/components/FetchingData';
import type { ChatChannel } from '@/platform/chat/chat.types';

import { MessageColumn } from './MessageColumn';
import { useChannelState } from './useChannelState';

interface Props {
  channel: ChatChannel;
  openThread: (messageId: string) => void;
  conversationKey: string;
}

/** The messages of a conversation; older ones are loaded when the viewer scrolls up. */
export function Messages({ channel, openThread, conversationKey }: Props) {
  const { messages, hasOlder } = useChannelState(channel);
  const [status, setStatus] = useState<'idle' | 'waiting' | 'failed'>('idle');

  const loadOlder = () => {
    // A scroll reports the top repeatedly, so calls are ignored while a request runs or when
    // nothing older is left.
    if (!hasOlder || status === 'waiting') return;
    setStatus('waiting');
    channel.loadOlder().then(
      () => setStatus('idle'),
      () => setStatus('failed'),
    );
  };
  // After a failure `onTop` is withheld, so scrolling does not repeat the request; only the retry
  // button does.
  return (
    <MessageColumn
      channel={channel}
      conversationKey={conversationKey}
      messages={messages}
      onTop={status === 'idle' ? loadOlder : undefined}
      openThread={openThread}
      top={status === 'failed' ? <Retry retry={loadOlder} /> : hasOlder && <FetchingData />}
    />
  );
}
