import type { ChatChannel } from '@/platform/chat/chat.types';

import { MessageField } from './MessageField';
import { Messages } from './Messages';
import { ThreadMessages } from './ThreadMessages';

interface Props {
  channel: ChatChannel;
  /** The message whose answers are shown in place of the conversation. */
  threadId?: string;
  openThread: (messageId: string) => void;
  place: string;
}

/** A conversation or thread in the browser, with the field for a new message. */
export const Talk = ({ channel, threadId, openThread, place }: Props) => (
  <>
    {threadId ? (
      <ThreadMessages channel={channel} key={threadId} messageId={threadId} place={place} />
    ) : (
      <Messages channel={channel} openThread={openThread} place={place} />
    )}
    <MessageField channel={channel} key={place} place={place} threadId={threadId} />
  </>
);
