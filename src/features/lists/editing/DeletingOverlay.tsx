import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { LiveText } from '@/components/LiveText';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';
import { Modal } from '@/platform/modal';

const stay = () => {};

/** Covers a list while it is being deleted. */
export function DeletingOverlay() {
  const { t } = useTranslation('collections.editScreen');
  return (
    <Modal animationType="none" onRequestClose={stay} statusBarTranslucent transparent visible>
      <View style={styles.overlay}>
        <Loading />
        <LiveText style={styles.text}>{t('deleting')}</LiveText>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: 'rgba(0,0,0,0.5)' },
  text: { color: COLORS.white },
});
