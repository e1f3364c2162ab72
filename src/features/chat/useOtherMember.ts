import { useSyncExternalStore } from 'react';

import type { ChatChannel, ChatUser } from '@/platform/chat/chat.types';

import { otherMember } from './otherMember';
import { useViewerStreamId } from './useViewerStreamId';

const neverChanges = () => () => {};

/**
 * The member whom the viewer talks to, kept up to date: they may join or change their name while the conversation is
 * open.
 */
export function useOtherMember(channel: ChatChannel | undefined): ChatUser | undefined {
  const viewerStreamId = useViewerStreamId();
  const state = useSyncExternalStore(channel?.subscribe ?? neverChanges, () => channel?.getState());
  return state && otherMember(state, viewerStreamId);
}
