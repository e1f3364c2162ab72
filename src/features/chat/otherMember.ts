import type { ChatState, ChatUser } from '@/platform/chat/chat.types';

/** Whom the viewer talks to. Names change; ids tell members apart. */
export const otherMember = ({ members }: ChatState, viewerStreamId: string | undefined): ChatUser | undefined =>
  members.findLast(({ id }) => id !== viewerStreamId);
