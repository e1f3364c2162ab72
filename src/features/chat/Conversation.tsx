import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { showFailure } from '@/components/flash/showFailure';
import { WholeText } from '@/features/reviews/public/WholeText';
import { useTranslation } from '@/i18n/i18n';
import { appState } from '@/platform/appState';
import type { ChatChannel } from '@/platform/chat/chat.types';
import { chatKit } from '@/platform/chat/chatKit';
import { sendMessage } from '@/services/chat/connection';
import { markVisible } from '@/services/chat/sending';
import { markRead } from '@/services/chat/unread';
import { changeUnsent, getConversationKey, LONGEST_MESSAGE, unsentAt } from '@/services/chat/unsent';
import { useAppDispatch } from '@/state/hooks';

import { NotSent } from './NotSent';
import { Talk } from './talk/Talk';
import { useChannelState } from './talk/useChannelState';
import { useUnsent } from './useUnsent';
import type { ThreadState } from './useThread';

interface Props {
  channel: ChatChannel;
  threadState: ThreadState;
}

/** Marks the conversation as read while the viewer looks at it. */
function useReadMarks(channel: ChatChannel, isInFront: boolean): void {
  const dispatch = useAppDispatch();
  const { unread } = useChannelState(channel);
  const read = useEffectEvent(() => {
    if (isInFront && unread > 0 && appState.current() !== 'background') dispatch(markRead(channel)).catch(() => {});
  });
  useEffect(() => read(), [isInFront, unread]);
  useEffect(() => appState.onChange(() => read()), []);
}

/**
 * The conversation of two members: on phones with the chat service's own components (`chatKit`), in browsers as `Talk`.
 */
export function Conversation({ channel, threadState: [threadId, setThreadId] }: Props) {
  const { t } = useTranslation('chat');
  const dispatch = useAppDispatch();
  const conversationKey = getConversationKey(channel.id, threadId);
  const isInFront = useIsFocused();
  const { messages } = useUnsent(conversationKey);
  useReadMarks(channel, isInFront);
  useEffect(() => (isInFront ? markVisible(conversationKey) : undefined), [isInFront, conversationKey]);

  if (!chatKit) {
    return <Talk channel={channel} conversationKey={conversationKey} openThread={setThreadId} threadId={threadId} />;
  }
  const mayPost = (text: string, hasLostPictures: boolean) => {
    const { length } = text.trim();
    const isTooLong = length > LONGEST_MESSAGE;
    if (isTooLong) showFailure(t('tooLong', { length, max: LONGEST_MESSAGE }));
    else if (hasLostPictures) showFailure(t('photoNotSent'));
    return !isTooLong && !hasLostPictures;
  };
  return (
    <chatKit.Conversation
      channel={channel}
      isInFront={isInFront}
      keepDraft={(draft) => changeUnsent(conversationKey, draft)}
      mayPost={mayPost}
      NotSent={NotSent}
      openThread={setThreadId}
      conversationKey={conversationKey}
      readDraft={() => unsentAt(conversationKey)}
      send={(message) => dispatch(sendMessage(conversationKey, message))}
      threadId={threadId}
      unsent={messages}
      Words={WholeText}
    />
  );
}
