import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { useTranslation } from '@/i18n/i18n';
import { Modal } from '@/platform/modal';

import { Header } from './Header';
import { CloseIcon } from './icons/CloseIcon';

interface Props {
  visible?: boolean;
  title?: string;
  /** Called by the close button and, without an `onRequestClose`, also by Android's back button. */
  onClose: () => void;
  /** Called by Android's back button. */
  onRequestClose?: () => void;
  onShow?: () => void;
  /** They have to leave room for the lower safe area themselves. */
  children: ReactNode;
}

/** A modal that slides over the whole screen. */
export function PageModal({ visible = true, title, onClose, onRequestClose = onClose, onShow, children }: Props) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  return (
    <Modal
      animationType="slide"
      navigationBarTranslucent
      onRequestClose={onRequestClose}
      onShow={onShow}
      statusBarTranslucent
      visible={visible}
    >
      <View style={[styles.page, { paddingTop: top }]}>
        <Header
          leftComponent={
            <Pressable
              accessibilityLabel={t('moreActions.close')}
              accessibilityRole="button"
              onPress={onClose}
              style={styles.close}
            >
              <CloseIcon height={24} width={24} />
            </Pressable>
          }
          title={title}
        />
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.white },
  close: { width: 48, height: 48, justifyContent: 'center' },
});
