import dayjs from 'dayjs';
import { Fragment, type ReactNode, useEffect, useRef } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ChatChannel, ChatMessage } from '@/platform/chat/chat.types';

import { useUnsent } from '../useUnsent';
import { useViewerStreamId } from '../useViewerStreamId';
import { DayLine } from './DayLine';
import { Message } from './Message';
import { useChannelState } from './useChannelState';

interface Props {
  channel: ChatChannel;
  /** The oldest first. */
  messages: readonly ChatMessage[];
  openThread?: (messageId: string) => void;
  conversationKey: string;
  /** Shown above the oldest message. */
  top: ReactNode;
  /** Called when the oldest message is nearly in view. */
  onTop?: () => void;
}

const NEAR_TOP = 600;

/** In a reversed column, browsers count the scroll offset from the lower end. */
const isNearTop = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) =>
  contentSize.height - layoutMeasurement.height - Math.abs(contentOffset.y) < NEAR_TOP;

const isSameDay = (one: { time: number } | undefined, other: { time: number }) =>
  one !== undefined && dayjs(one.time).isSame(other.time, 'day');

/** Whether two neighbouring messages are shown as one turn of the same member. */
const isSameTurn = (one: ChatMessage | undefined, other: ChatMessage) =>
  one?.author.id === other.author.id && isSameDay(one, other) && Math.abs(other.time - one.time) < 5 * 60_000;

/** The messages, the newest at the bottom, and below them those that are still being sent. */
export function MessageColumn({ channel, messages, openThread, conversationKey, top, onTop }: Props) {
  const { members, readUntil } = useChannelState(channel);
  const { messages: unsent } = useUnsent(conversationKey);
  const viewerStreamId = useViewerStreamId();
  const { height: screenHeight } = useWindowDimensions();
  const sentIds = new Set(messages.map(({ id }) => id));
  const stillUnsent = unsent.filter(({ id }) => !sentIds.has(id));
  const otherReadUntil = Math.max(
    0,
    ...members.filter(({ id }) => id !== viewerStreamId).map(({ id }) => readUntil[id] ?? 0),
  );

  const column = useRef<ScrollView>(null);
  const newestUnsentId = unsent.at(-1)?.id;
  useEffect(() => {
    // In a reversed column, 0 is the lower end.
    if (newestUnsentId) column.current?.scrollTo({ y: 0, animated: true });
  }, [newestUnsentId]);

  const rows = [
    ...messages.map((message) => ({ message, isUnsent: false })),
    ...stillUnsent.map(({ id, text, pictures = [], time }) => ({
      message: { id, text, pictures, time, author: { id: viewerStreamId ?? '' }, answers: 0, isDeleted: false },
      isUnsent: true,
    })),
  ];
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      // A column that is too short to scroll loads older messages by itself.
      onContentSizeChange={(_, height) => height < screenHeight && onTop?.()}
      onScroll={({ nativeEvent }) => isNearTop(nativeEvent) && onTop?.()}
      ref={column}
      scrollEventThrottle={100}
      style={styles.column}
    >
      <View style={styles.content}>
        {top}
        {rows.map(({ message, isUnsent }, index) => {
          const before = rows[index - 1]?.message;
          const after = rows[index + 1]?.message;
          return (
            <Fragment key={message.id}>
              {!isSameDay(before, message) && <DayLine time={message.time} />}
              <Message
                conversationKey={conversationKey}
                isFirst={!isSameTurn(before, message)}
                isLast={!after || !isSameTurn(after, message)}
                isOwn={message.author.id === viewerStreamId}
                isSeen={message.time <= otherReadUntil}
                message={message}
                isUnsent={isUnsent}
                openThread={openThread}
              />
            </Fragment>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, flexDirection: 'column-reverse' },
  content: { padding: 16, gap: 2 },
});
