/*
 * Shows a message with its answers, which are loaded on mount and then followed through the
 * channel's subscription.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';

import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';
import type { ChatChannel } from '@/platform/chat/chat.types';

import { MessageColumn } from './MessageColumn';
import { useChannelState } from './useChannelState';

interface Props {
  channel: ChatChannel;
  messageId: string;
  conversationKey: string;
}

/** A message and its answers. */
export function ThreadMessages({ channel, messageId, conversationKey }: Props) {
  const { messages } = useChannelState(channel);
  // `getAnswers` must return the same array until the answers change, or React would keep
  // rendering.
  const answers = useSyncExternalStore(channel.subscribe, () => channel.getAnswers(messageId));
  const [status, setStatus] = useState<'waiting' | 'idle' | 'failed'>('waiting');
  // A list rather than a single message: if the parent is not among the loaded messages, it is
  // empty and only the answers show.
  const parent = messages.filter(({ id }) => id === messageId);

  // Setting the status back to 'waiting' is what starts a retry.
  useEffect(() => {
    if (status !== 'waiting') return;
    channel.loadAnswers(messageId).then(
      () => setStatus('idle'),
      () => setStatus('failed'),
    );
  }, [channel, messageId, status]);

  return (
    <MessageColumn
      channel={channel}
      conversationKey={conversationKey}
      messages={[...parent, ...answers]}
      top={
        status === 'failed' ? <Retry retry={() => setStatus('waiting')} /> : status === 'waiting' && <FetchingData />
      }
    />
  );
}
