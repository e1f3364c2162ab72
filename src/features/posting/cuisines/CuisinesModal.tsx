import { Pressable, StyleSheet } from 'react-native';

import { Header } from '@/components/Header';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { useTranslation } from '@/i18n/i18n';
import { Modal } from '@/platform/modal';
import type { CategoryRecord } from '@/state/records/category';

import { CuisinePicker } from './CuisinePicker';

interface Props {
  visible: boolean;
  /** Chosen before, in the order of choice. */
  cuisines?: CategoryRecord[];
  updateCuisines: (cuisines: CategoryRecord[]) => void;
  /** Hears of every way out, also after a choice was applied. */
  closeModal: () => void;
}

/** The picker over a form that stays as it is. */
export function CuisinesModal({ visible, cuisines, updateCuisines, closeModal }: Props) {
  const { t } = useTranslation();
  return (
    <Modal
      animationType="slide"
      navigationBarTranslucent
      onRequestClose={closeModal}
      statusBarTranslucent
      visible={visible}
    >
      <CuisinePicker
        cuisines={cuisines}
        header={
          <Header
            leftComponent={
              <Pressable
                accessibilityLabel={t('app.cancel')}
                accessibilityRole="button"
                onPress={closeModal}
                style={styles.close}
              >
                <CloseIcon height={24} width={24} />
              </Pressable>
            }
            title={t('cuisines.header')}
          />
        }
        onApply={(chosen) => {
          updateCuisines(chosen);
          closeModal();
        }}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({ close: { width: 48, height: 48, justifyContent: 'center' } });
