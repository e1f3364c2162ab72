import { useState } from 'react';

import type { ChatChannel } from '@/platform/chat/chat.types';

/** The id of the message whose answers are shown in place of the conversation, and its setter. */
export type ThreadState = readonly [threadId: string | undefined, setThreadId: (threadId?: string) => void];

/**
 * Which thread is open. `way` has the route params, which may name the first one; another conversation or other params
 * begin anew.
 */
export function useThread(channel: ChatChannel | undefined, way?: { threadId?: string }): ThreadState {
  const [open, setOpen] = useState<{ channel?: ChatChannel; way?: object; threadId?: string }>();
  const change = (threadId?: string) => setOpen({ channel, way, threadId });
  if (open?.channel === channel && open?.way === way) return [open?.threadId, change];
  const first = channel?.getState().messages.find(({ id }) => id === way?.threadId);
  return [first?.id, change];
}
