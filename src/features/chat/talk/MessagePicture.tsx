/*
 * Shows a message's picture at a fixed width and opens the whole of it, zoomable, in a modal. The
 * modal is mounted only while open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { OptimizedImage } from '@/components/OptimizedImage';
import { PageModal } from '@/components/PageModal';
import { ZoomableImage } from '@/components/ZoomableImage';
import { useTranslation } from '@/i18n/i18n';
import type { ChatPicture } from '@/platform/chat/chat.types';

const WIDTH = 240;
const TALLEST = 300;

/** A picture in a message, cropped if it is very tall. A press shows all of it. */
export function MessagePicture({ picture: { url, width = 1, height = 1 } }: { picture: ChatPicture }) {
  const { t } = useTranslation('chat');
  const [isOpen, setIsOpen] = useState(false);
  // Keeps the proportions up to the height limit: 1200 by 600 becomes 240 by 120, while 600 by
  // 1200 would need 480 and is cut to 300. Without known dimensions both default to 1, which gives
  // a square of 240.
  const size = { width: WIDTH, height: Math.min(TALLEST, (WIDTH * height) / width) };
  return (
    <>
      <Pressable accessibilityLabel={t('photo')} accessibilityRole="button" onPress={() => setIsOpen(true)}>
        <OptimizedImage path={url} style={[styles.picture, size]} />
      </Pressable>
      {isOpen && (
        <PageModal onClose={() => setIsOpen(false)}>
          <ZoomableImage path={url} resizeMode="contain" style={styles.whole} />
        </PageModal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { borderRadius: 18, backgroundColor: COLORS.liquorice.p30 },
  whole: { flex: 1, width: '100%' },
});
