import type { ChatState, ChatUser } from '@/platform/chat/chat.types';

/** The member whom the viewer talks to, found by id, since names change. */
export const otherMember = ({ members }: ChatState, viewerStreamId: string | undefined): ChatUser | undefined =>
  members.findLast(({ id }) => id !== viewerStreamId);
