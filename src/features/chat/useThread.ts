import { useState } from 'react';

import type { ChatChannel } from '@/platform/chat/chat.types';
import { pictureChanged } from '@/platform/latePress';

/** The message whose answers are shown in place of the conversation, and how to open another one or none. */
export type ThreadState = readonly [threadId: string | undefined, setThreadId: (threadId?: string) => void];

/** A thread is open as long as its conversation is. */
export function useThread(channel: ChatChannel | undefined): ThreadState {
  const [open, setOpen] = useState<{ channel?: ChatChannel; threadId?: string }>({});
  const change = (threadId?: string) => {
    setOpen({ channel, threadId });
    pictureChanged();
  };
  return [open.channel === channel ? open.threadId : undefined, change];
}
