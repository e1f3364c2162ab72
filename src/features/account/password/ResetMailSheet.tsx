import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { LiveText } from '@/components/LiveText';
import { Picture } from '@/components/Picture';
import { useTexts } from '@/i18n/useTexts';
import { useTranslation } from '@/i18n/i18n';
import { Modal } from '@/platform/modal';

interface Props {
  email: string;
  visible: boolean;
  onClose: () => void;
}

/** Shows the address to which the password reset email was sent. */
export function ResetMailSheet({ email, visible, onClose }: Props) {
  const { t } = useTranslation('changePassword');
  const { close } = useTexts().moreActions;
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  return (
    <Modal animationType="slide" onRequestClose={onClose} statusBarTranslucent transparent visible={visible}>
      <View style={styles.backdrop}>
        <Pressable accessible={false} onPress={onClose} style={StyleSheet.absoluteFill} tabIndex={-1} />
        <View style={[styles.sheet, { minHeight: height / 2, paddingBottom: bottom + 24 }]}>
          <Pressable accessibilityLabel={close} accessibilityRole="button" onPress={onClose} style={styles.close}>
            <CloseIcon height={24} width={24} />
          </Pressable>
          <Picture name="icon_email_sent" style={styles.picture} />
          <LiveText style={styles.text}>{t('sentForgotPasswordEmail', { email })}</LiveText>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.4)' },
  sheet: {
    alignItems: 'center',
    gap: 24,
    paddingHorizontal: 24,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: COLORS.white,
  },
  close: { alignSelf: 'flex-end', width: 48, height: 48, alignItems: 'flex-end', justifyContent: 'center' },
  picture: { width: 112, height: 112 },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
