import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CameraIcon } from '@/components/icons/CameraIcon';
import { useTranslation } from '@/i18n/i18n';
import type { ChatChannel } from '@/platform/chat/chat.types';
import { ColouredInput } from '@/platform/colouredInput';
import { random } from '@/platform/random';

import { useStreamChat } from '../public/useStreamChat';
import { changeUnsent, sendMessage, unsentAt, useUnsent } from '../unsent';
import { NewPictures } from './NewPictures';
import { useNewPictures } from './useNewPictures';

interface Props {
  channel: ChatChannel;
  place: string;
  threadId?: string;
}

/** In letters: the service refuses more. */
const LONGEST = 5000;

/** Where a message is written. What is in it stays until it is sent, also when somebody leaves. */
export function MessageField({ channel, place, threadId }: Props) {
  const { t } = useTranslation('chat');
  const { client } = useStreamChat();
  const { text, pictures } = useUnsent(place);
  const uploads = useNewPictures(channel, place);
  const isReady = (text.trim() !== '' || pictures.length > 0) && !uploads.isBusy;
  const placeholder = t(threadId ? 'answerPlaceholder' : 'placeholder');

  const send = () => {
    // As it is now: the second of two presses finds nothing left to send.
    const written = unsentAt(place);
    if (uploads.isBusy || (!written.text.trim() && written.pictures.length === 0)) return;
    changeUnsent(place, { text: '', pictures: [] });
    const message = { id: random.uuid(), text: written.text.trim(), pictures: written.pictures, answerTo: threadId };
    void sendMessage(channel, place, message);
  };
  return (
    <View style={styles.area}>
      <NewPictures pictures={pictures} {...uploads} />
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
            onChange={(change) => changeUnsent(place, { text: change.text.slice(0, LONGEST) })}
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

const font = { fontFamily: FONTS.Montserrat[400], fontSize: 14, lineHeight: 20, color: COLORS.liquorice.p100 };

const styles = StyleSheet.create({
  area: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLORS.liquorice.p40,
    backgroundColor: COLORS.white,
  },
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
