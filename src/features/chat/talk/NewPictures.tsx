/*
 * Shows the pictures for the next message in a strip that scrolls sideways. Finished pictures come
 * first, then the uploads, faded under a spinner or, after a failure, a retry button. Both kinds
 * share the same cross for removal, and all changes go through the callbacks from
 * `useNewPictures`.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CloseIcon, centredCross } from '@/components/icons/CloseIcon';
import { RefreshIcon } from '@/components/icons/RefreshIcon';
import { Loading } from '@/components/Loading';
import { OptimizedImage } from '@/components/OptimizedImage';
import { useTranslation } from '@/i18n/i18n';
import type { ChatPicture } from '@/platform/chat/chat.types';

import type { NewPicturesState } from './useNewPictures';

interface Props extends Pick<NewPicturesState, 'uploads' | 'retry' | 'remove'> {
  /** The pictures that have been uploaded. */
  pictures: readonly ChatPicture[];
}

/** The pictures that go with the next message. */
export function NewPictures({ pictures, uploads, retry, remove }: Props) {
  const { t } = useTranslation('chat');
  // Without pictures the strip takes up no room, not even its padding.
  if (pictures.length + uploads.length === 0) return null;
  // Serves finished pictures and uploads alike, because `remove` looks for the url in both lists.
  const cross = (picture: ChatPicture) => (
    <Pressable
      accessibilityLabel={t('removePhoto')}
      accessibilityRole="button"
      hitSlop={10}
      onPress={() => remove(picture)}
      style={styles.remove}
    >
      <CloseIcon color={COLORS.white} height={12} viewBox={centredCross} width={12} />
    </Pressable>
  );
  // In each upload the cross is drawn after the cover. The cover fills the whole picture, so in
  // the reverse order it would lie over the cross and take its presses.
  return (
    <ScrollView contentContainerStyle={styles.row} horizontal showsHorizontalScrollIndicator={false}>
      {pictures.map((picture) => (
        <View key={picture.url}>
          <OptimizedImage accessibilityLabel={t('photo')} path={picture.url} style={styles.picture} />
          {cross(picture)}
        </View>
      ))}
      {uploads.map((upload) => (
        <View key={upload.url}>
          <OptimizedImage accessibilityLabel={t('photo')} path={upload.url} style={[styles.picture, styles.faded]} />
          {upload.hasFailed ? (
            <Pressable
              accessibilityLabel={t('photoNotSent')}
              accessibilityRole="button"
              onPress={() => retry(upload)}
              style={styles.cover}
            >
              <RefreshIcon color={COLORS.strawberry.p100} height={24} width={24} />
            </Pressable>
          ) : (
            <View style={styles.cover}>
              <Loading size={20} />
            </View>
          )}
          {cross(upload)}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The cross sticks out by 6 at the top and right; the row's top padding of 12 and gap of 8 leave
 * room for it.
 */
const styles = StyleSheet.create({
  row: { gap: 8, paddingHorizontal: 12, paddingTop: 12 },
  picture: { width: 72, height: 72, borderRadius: 12, backgroundColor: COLORS.liquorice.p30 },
  faded: { opacity: 0.4 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  remove: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.liquorice.p90,
  },
});
