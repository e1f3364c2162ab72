/*
 * Lets the viewer write a message, add pictures and send both. Text and finished pictures live in
 * the store of unsent messages under `conversationKey`, not in component state: typing writes to
 * the store, and `useUnsent` brings the change back as a render. Uploads still under way come from
 * `useNewPictures` and hold back the send button. Sending empties the draft and dispatches the
 * message, without waiting here for the outcome.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { CameraIcon } from '@/components/icons/CameraIcon';
import { useTranslation } from '@/i18n/i18n';
import type { ChatChannel } from '@/platform/chat/chat.types';
import { ColouredInput } from '@/platform/colouredInput';
import { random } from '@/platform/random';
import { sendMessage } from '@/services/chat/connection';
import { changeUnsent, LONGEST_MESSAGE, unsentAt } from '@/services/chat/unsent';
import { useAppDispatch } from '@/state/hooks';

import { useStreamChat } from '../public/useStreamChat';
import { useUnsent } from '../useUnsent';
import { NewPictures } from './NewPictures';
import { useNewPictures } from './useNewPictures';

interface Props {
  channel: ChatChannel;
  conversationKey: string;
  /**
   * Set when the field belongs to a thread. It travels with the message as `answerTo` and also
   * selects the placeholder.
   */
  threadId?: string;
}

/** The field for a new message. It keeps its text and pictures until they are sent, even if the viewer leaves. */
export function MessageField({ channel, conversationKey, threadId }: Props) {
  const { t } = useTranslation('chat');
  const dispatch = useAppDispatch();
  const { client } = useStreamChat();
  const { text, pictures } = useUnsent(conversationKey);
  const uploads = useNewPictures(channel, conversationKey);
  // Spaces at either end do not count, as they are cut off on sending: "  hi  " has length 2, and
  // a text of spaces alone has length 0.
  const { length } = text.trim();
  const isTooLong = length > LONGEST_MESSAGE;
  // Pictures alone are enough to send. A failed upload also counts as busy, so the viewer has to
  // retry or remove it before the button works again.
  const isReady = (length > 0 || pictures.length > 0) && !isTooLong && !uploads.isBusy;
  const placeholder = t(threadId ? 'answerPlaceholder' : 'placeholder');

  const send = () => {
    // Not the text of the last render: the second of two quick presses must find nothing left to send.
    const latest = unsentAt(conversationKey);
    // The same test for emptiness as `isReady`, repeated on the stored draft because that may have
    // changed since the render.
    if (!latest.text.trim() && latest.pictures.length === 0) return;
    // Clears the draft at once, so a further press stops at the check above. The message below is
    // built from `latest`, read before the clearing.
    changeUnsent(conversationKey, { text: '', pictures: [] });
    // Each message gets its id here, before it leaves the phone. `MessageColumn` compares ids to
    // drop the unsent row once the channel holds the same message.
    const message = { id: random.uuid(), text: latest.text.trim(), pictures: latest.pictures, answerTo: threadId };
    void dispatch(sendMessage(conversationKey, message));
  };
  // The camera button exists only where the client offers `choosePictures`.
  return (
    <View style={styles.area}>
      <NewPictures pictures={pictures} {...uploads} />
      {isTooLong && <CustomText style={styles.tooLong}>{t('tooLong', { length, max: LONGEST_MESSAGE })}</CustomText>}
      <View style={styles.row}>
        {client.choosePictures && (
          <Pressable
            accessibilityLabel={t('addPhotos')}
            accessibilityRole="button"
            hitSlop={4}
            onPress={uploads.choose}
            style={styles.add}
          >
            <CameraIcon color={COLORS.liquorice.p80} height={26} width={26} />
          </Pressable>
        )}
        <View style={styles.field}>
          <ColouredInput
            accessibilityLabel={placeholder}
            font={font}
            maxHeight={120}
            minHeight={40}
            onChange={(change) => changeUnsent(conversationKey, { text: change.text })}
            padding={10}
            pieces={[{ text }]}
            placeholder={placeholder}
            placeholderColor={COLORS.liquorice.p70}
            testID="chat-input"
          />
        </View>
        <Pressable
          accessibilityLabel={t('send')}
          accessibilityRole="button"
          disabled={!isReady}
          hitSlop={4}
          onPress={send}
          style={[styles.send, !isReady && styles.idle]}
        >
          <FontAwesome color={isReady ? COLORS.white : COLORS.liquorice.p50} name="arrow-up" size={16} />
        </Pressable>
      </View>
    </View>
  );
}

/**
 * Defined outside the component, so the input receives the same object on each render.
 */
const font = { fontFamily: FONTS.Montserrat[400], fontSize: 14, lineHeight: 20, color: COLORS.liquorice.p100 };

/**
 * The row aligns its items to the bottom, so both buttons stay beside the last line as the field
 * grows. The send button is 36 high with a margin of 2, which centres it against a field of 40.
 */
const styles = StyleSheet.create({
  area: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLORS.liquorice.p40,
    backgroundColor: COLORS.white,
  },
  tooLong: { paddingHorizontal: 16, paddingTop: 8, fontSize: 12, lineHeight: 16, color: COLORS.strawberry.p100 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, padding: 8 },
  add: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  field: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 6,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: COLORS.liquorice.p30,
  },
  send: {
    width: 36,
    height: 36,
    marginBottom: 2,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.tangerine.p100,
  },
  idle: { backgroundColor: COLORS.liquorice.p40 },
});
