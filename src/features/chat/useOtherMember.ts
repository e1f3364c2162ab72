import { useSyncExternalStore } from 'react';

import type { ChatChannel, ChatUser } from '@/platform/chat/chat.types';

import { otherMember } from './otherMember';
import { useViewerStreamId } from './useViewerStreamId';

const neverChanges = () => () => {};

/** Whom the viewer talks to there; they may join, or take another name, while the conversation is open. */
export function useOtherMember(channel: ChatChannel | undefined): ChatUser | undefined {
  const viewerStreamId = useViewerStreamId();
  const state = useSyncExternalStore(channel?.subscribe ?? neverChanges, () => channel?.getState());
  return state && otherMember(state, viewerStreamId);
}
