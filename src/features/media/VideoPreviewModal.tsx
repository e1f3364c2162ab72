/*
 * Fills the screen with a video player under a header that holds a close button and, unless it is
 * hidden, a confirm button. The component keeps no state: both buttons only call back, and the
 * modal is visible for as long as it is rendered. The caller therefore has to stop rendering it in
 * `onBack` and `onConfirm`, or it stays open.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { CheckIcon } from '@/components/icons/CheckIcon';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { VideoContainer } from '@/components/video/VideoContainer';
import { useTranslation } from '@/i18n/i18n';
import { Modal } from '@/platform/modal';
import type { LibraryItem } from '@/platform/photoLibrary.types';

interface Props {
  media?: Partial<LibraryItem['image']>;
  screen?: string;
  /**
   * Called by the close button and also when the system asks to close the modal, as Android's back
   * button does.
   */
  onBack?: () => void;
  onConfirm?: () => void;
  /**
   * Leaves only the way back, for a video that is just being looked at.
   */
  hideConfirm?: boolean;
}

const doNothing = () => {};

/** Shows a video before it is added to the post. */
export function VideoPreviewModal({
  media = {},
  screen = '',
  onBack = doNothing,
  onConfirm = doNothing,
  hideConfirm = false,
}: Props) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  // The page reaches under the status bar, so it pads its own top to keep the header clear of it.
  const { top } = useSafeAreaInsets();

  const close = (
    <Pressable accessibilityLabel={t('app.cancel')} accessibilityRole="button" onPress={onBack} style={styles.button}>
      <CloseIcon height={24} width={24} />
    </Pressable>
  );
  const confirm = (
    <Pressable
      accessibilityLabel={t('app.done')}
      accessibilityRole="button"
      onPress={onConfirm}
      style={[styles.button, styles.confirm]}
    >
      <CheckIcon height={32} width={32} />
    </Pressable>
  );

  return (
    <Modal animationType="slide" onRequestClose={onBack} visible>
      <View style={[styles.page, { paddingTop: top }]}>
        <Header leftComponent={close} rightComponent={hideConfirm ? undefined : confirm} screen={screen} />
        <View style={[styles.video, { height: width }]}>
          <VideoContainer media={media} />
        </View>
      </View>
    </Modal>
  );
}

/**
 * The player's box is placed absolutely, so the header does not push it down. On a page 400 wide
 * and 800 high it is a square from 240 to 640.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.white },
  button: { width: 48, height: 48, justifyContent: 'center' },
  confirm: { alignItems: 'flex-end' },
  video: { position: 'absolute', top: '30%', left: 0, right: 0 },
});
