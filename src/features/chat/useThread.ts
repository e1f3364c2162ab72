import { useState } from 'react';

import type { ChatChannel } from '@/platform/chat/chat.types';

/** The id of the message whose answers are shown in place of the conversation, and its setter. */
export type ThreadState = readonly [threadId: string | undefined, setThreadId: (threadId?: string) => void];

/**
 * Which thread is open. The route's `params` may name the first one. Another conversation or new params reset the
 * choice.
 */
export function useThread(channel: ChatChannel | undefined, params?: { threadId?: string }): ThreadState {
  const [open, setOpen] = useState<{ channel?: ChatChannel; params?: object; threadId?: string }>();
  const change = (threadId?: string) => setOpen({ channel, params, threadId });
  if (open?.channel === channel && open?.params === params) return [open?.threadId, change];
  const first = channel?.getState().messages.find(({ id }) => id === params?.threadId);
  return [first?.id, change];
}
