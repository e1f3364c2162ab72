import { chatKit } from '@/platform/chat/chatKit';
import type { ChatChannel } from '@/platform/chat/chat.types';

import { Talk } from './talk/Talk';

interface Props {
  channel: ChatChannel;
  /** The open thread, and how to open another one or none; the screen keeps it. */
  threadState: readonly [threadId: string | undefined, setThreadId: (threadId?: string) => void];
}

/** What two members write to each other: on phones as the chat service draws it. */
export function Conversation({ channel, threadState: [threadId, setThreadId] }: Props) {
  const Shown = chatKit?.Conversation ?? Talk;
  return <Shown channel={channel} openThread={setThreadId} threadId={threadId} />;
}
