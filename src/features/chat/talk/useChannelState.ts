/*
 * Subscribes a component to a channel and returns its current state.
 */
import { useSyncExternalStore } from 'react';

import type { ChatChannel, ChatState } from '@/platform/chat/chat.types';

export const useChannelState = (channel: ChatChannel): ChatState =>
  useSyncExternalStore(channel.subscribe, channel.getState);
