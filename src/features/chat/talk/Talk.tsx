import type { ChatChannel } from '@/platform/chat/chat.types';

import { MessageField } from './MessageField';
import { Messages } from './Messages';
import { ThreadMessages } from './ThreadMessages';

interface Props {
  channel: ChatChannel;
  /** The message whose answers are shown in place of the conversation. */
  threadId?: string;
  openThread: (messageId: string) => void;
  /** Identifies the conversation or thread among those with unsent messages. */
  conversationKey: string;
}

/** A conversation or thread in the browser, with the field for a new message. */
export const Talk = ({ channel, threadId, openThread, conversationKey }: Props) => (
  <>
    {threadId ? (
      <ThreadMessages channel={channel} conversationKey={conversationKey} key={threadId} messageId={threadId} />
    ) : (
      <Messages channel={channel} conversationKey={conversationKey} openThread={openThread} />
    )}
    <MessageField channel={channel} conversationKey={conversationKey} key={conversationKey} threadId={threadId} />
  </>
);
