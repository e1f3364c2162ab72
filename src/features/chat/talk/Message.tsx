/*
 * Renders one message as a stack: pictures, text bubble, count of answers, notice for an unsent
 * message, then time and check mark. It keeps no state; `MessageColumn` works out its place in a
 * turn and whether it is seen or unsent, and passes that in as flags. `memo` lets a message whose
 * props are unchanged skip the redraw.
 */
import dayjs from 'dayjs';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { CheckIcon } from '@/components/icons/CheckIcon';
import { WholeText } from '@/features/reviews/public/WholeText';
import { useTranslation } from '@/i18n/i18n';
import type { ChatMessage } from '@/platform/chat/chat.types';

import { NotSent } from '../NotSent';
import { MessagePicture } from './MessagePicture';

interface Props {
  message: ChatMessage;
  isOwn: boolean;
  /** Whether it is the first, or the last, of several messages that one member has sent in a row. */
  isFirst: boolean;
  /**
   * The time and check mark appear under this message only, so a turn of three messages shows them
   * once.
   */
  isLast: boolean;
  /**
   * True when the message is no newer than the time up to which the other member has read. It
   * matters only for the viewer's own messages, where it colours the check mark.
   */
  isSeen: boolean;
  /** The chat service does not have the message yet. */
  isUnsent: boolean;
  /**
   * Left out inside a thread: the count of answers is then plain text that cannot be pressed.
   */
  openThread?: (messageId: string) => void;
  conversationKey: string;
}

/**
 * `dayjs.locale()` without an argument returns the current locale name, so the clock format
 * follows the language set in dayjs and not the device's own.
 */
const timeOf = (time: number) =>
  new Date(time).toLocaleTimeString(dayjs.locale(), { hour: 'numeric', minute: '2-digit' });

/** One message: the viewer's own on the right, the other member's on the left. */
export const Message = memo(function Message({
  message: { id, text, pictures, time, answers, isDeleted },
  isOwn,
  isFirst,
  isLast,
  isSeen,
  isUnsent,
  openThread,
  conversationKey,
}: Props) {
  const { t } = useTranslation('chat');
  // A message with pictures alone has an empty text and gets no bubble, while a deleted one gets
  // its bubble even without text. An unsent message shows `NotSent` in place of the time.
  return (
    <View style={[styles.message, isOwn && styles.ownMessage, isFirst && styles.first]}>
      {pictures.map((picture) => (
        <MessagePicture key={picture.url} picture={picture} />
      ))}
      {(text !== '' || isDeleted) && (
        <View style={[styles.bubble, isOwn && styles.ownBubble, isUnsent && styles.unsent]}>
          {isDeleted ? <CustomText style={styles.deleted}>{t('deleted')}</CustomText> : <WholeText text={text} />}
        </View>
      )}
      {answers > 0 && (
        <Pressable
          accessibilityRole={openThread && 'button'}
          disabled={!openThread}
          hitSlop={8}
          onPress={() => openThread?.(id)}
          style={styles.thread}
        >
          <CustomText style={styles.threadText}>
            {t(answers === 1 ? 'replies_one' : 'replies_other', { count: answers })}
          </CustomText>
        </Pressable>
      )}
      {isUnsent && <NotSent conversationKey={conversationKey} id={id} />}
      {isLast && !isUnsent && (
        <View style={styles.foot}>
          <CustomText style={styles.time}>{timeOf(time)}</CustomText>
          {isOwn && (
            <CheckIcon
              accessibilityLabel={t(isSeen ? 'seen' : 'sent')}
              color={isSeen ? COLORS.tangerine.p100 : COLORS.liquorice.p60}
              height={14}
              width={14}
            />
          )}
        </View>
      )}
    </View>
  );
});

/**
 * Entries such as `ownMessage` and `ownBubble` hold only what differs, and rely on coming after
 * the base style in the array.
 */
const styles = StyleSheet.create({
  message: { maxWidth: '80%', alignSelf: 'flex-start', alignItems: 'flex-start', gap: 2 },
  ownMessage: { alignSelf: 'flex-end', alignItems: 'flex-end' },
  first: { marginTop: 10 },
  bubble: {
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 18,
    backgroundColor: COLORS.liquorice.p30,
  },
  ownBubble: { backgroundColor: COLORS.tangerine.p25 },
  unsent: { opacity: 0.7 },
  deleted: { lineHeight: 20, fontStyle: 'italic', color: COLORS.liquorice.p70 },
  thread: { minHeight: 28, justifyContent: 'center' },
  threadText: { fontFamily: FONTS.Montserrat[600], fontSize: 13, lineHeight: 18, color: COLORS.tangerine.p125 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 4 },
  time: { fontSize: 11, lineHeight: 16, color: COLORS.liquorice.p70 },
});
