/*
 * Opens a chat channel through `initChannel` once the chat is connected, and reports the channel
 * or a failure. Each request has a key made from its inputs, and an answer counts only while its
 * key equals the current one. New arguments, a reconnection or a retry therefore hide the old
 * answer at once.
 */
import { useEffect, useState } from 'react';

import type { ChatChannel } from '@/platform/chat/chat.types';
import { initChannel } from '@/services/chat/initChannel';
import { useAppSelector } from '@/state/hooks';
import { selectIsStreamChatConnected } from '@/state/streamChat/selectors';

import { useStreamChat } from './public/useStreamChat';
import { useViewerStreamId } from './useViewerStreamId';

interface Opening {
  channelId?: string;
  /** The member to write to, whether they sell anything or not. */
  sellerId?: string;
}

interface Opened {
  channel?: ChatChannel;
  hasFailed: boolean;
  retry: () => void;
}

/**
 * Opens the conversation with this id, or with this member. If the arguments change meanwhile, only the last ones count.
 */
export function useOpenChannel({ channelId, sellerId }: Opening): Opened {
  const { client } = useStreamChat();
  const isConnected = useAppSelector(selectIsStreamChatConnected);
  const viewerStreamId = useViewerStreamId();
  const [attempt, setAttempt] = useState(0);
  // `attempt` is part of the key, so `retry` changes the key and makes the effect run again with
  // the same ids.
  const requestKey = JSON.stringify([isConnected, viewerStreamId, channelId, sellerId, attempt]);
  const [answer, setAnswer] = useState<{ requestKey: string; channel?: ChatChannel }>();

  useEffect(() => {
    if (!isConnected) return undefined;
    // The cleanup clears this flag, so a slow answer cannot overwrite a newer one.
    let isNewest = true;
    const show = (channel?: ChatChannel) => {
      if (isNewest) setAnswer({ requestKey, channel });
    };
    initChannel(client, channelId, sellerId).then(
      ({ channel }) => show(channel),
      () => show(),
    );
    return () => {
      isNewest = false;
    };
  }, [client, isConnected, channelId, sellerId, requestKey]);

  // Without a current answer, `channel` is undefined and `hasFailed` is false, which means still
  // waiting.
  const current = answer?.requestKey === requestKey ? answer : undefined;
  return {
    channel: current?.channel,
    hasFailed: current !== undefined && !current.channel,
    retry: () => setAttempt((count) => count + 1),
  };
}
