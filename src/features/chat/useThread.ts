import { useState } from 'react';

import type { ChatChannel } from '@/platform/chat/chat.types';

/** The message whose answers are shown in place of the conversation, and how to open another one or none. */
export type ThreadState = readonly [threadId: string | undefined, setThreadId: (threadId?: string) => void];

/** A thread is open as long as its conversation is. `way`: what has led there, maybe into a thread. */
export function useThread(channel: ChatChannel | undefined, way?: { threadId?: string }): ThreadState {
  const [open, setOpen] = useState<{ channel?: ChatChannel; way?: object; threadId?: string }>();
  const change = (threadId?: string) => setOpen({ channel, way, threadId });
  if (open?.channel === channel && open?.way === way) return [open?.threadId, change];
  const first = channel?.getState().messages.find(({ id }) => id === way?.threadId);
  return [first?.id, change];
}
