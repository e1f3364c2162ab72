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
import { changeUnsent, LONGEST_MESSAGE, placeOf, unsentAt } from '@/services/chat/unsent';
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
function useReadMarks(channel: ChatChannel, isSeen: boolean): void {
  const dispatch = useAppDispatch();
  const { unread } = useChannelState(channel);
  const read = useEffectEvent(() => {
    if (isSeen && unread > 0 && appState.current() !== 'background') dispatch(markRead(channel)).catch(() => {});
  });
  useEffect(() => read(), [isSeen, unread]);
  useEffect(() => appState.onChange(() => read()), []);
}

/**
 * The conversation of two members: on phones with the chat service's own components (`chatKit`), in browsers as `Talk`.
 */
export function Conversation({ channel, threadState: [threadId, setThreadId] }: Props) {
  const { t } = useTranslation('chat');
  const dispatch = useAppDispatch();
  const place = placeOf(channel.id, threadId);
  const isSeen = useIsFocused();
  const { messages } = useUnsent(place);
  useReadMarks(channel, isSeen);
  useEffect(() => (isSeen ? markVisible(place) : undefined), [isSeen, place]);

  if (!chatKit) return <Talk channel={channel} openThread={setThreadId} place={place} threadId={threadId} />;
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
      isSeen={isSeen}
      keepDraft={(draft) => changeUnsent(place, draft)}
      mayPost={mayPost}
      NotSent={NotSent}
      openThread={setThreadId}
      place={place}
      readDraft={() => unsentAt(place)}
      send={(message) => dispatch(sendMessage(place, message))}
      threadId={threadId}
      unsent={messages}
      Words={WholeText}
    />
  );
}
