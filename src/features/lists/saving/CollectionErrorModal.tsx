/*
 * Covers the screen with a warning sign, an error text and a button. It holds no state:
 * `useSaveAttempt` sets `visible` when a save fails and clears it through `closeModal`.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { FullWidthRoundButton } from '@/components/FullWidthRoundButton';
import { Modal } from '@/platform/modal';

/**
 * Exported because `useSaveAttempt` shows the same words in a short message when another screen is
 * in front.
 */
export const savingFailed = 'There was an error saving the item to your collection.';

interface Props {
  visible: boolean;
  /**
   * Must set `visible` to false, because nothing here hides the modal. Both the button and the
   * system's request to close, such as Android's back button, end up here.
   */
  closeModal: () => void;
}

/** Covers the screen after a save that failed. */
export const CollectionErrorModal = ({ visible, closeModal }: Props) => (
  <Modal animationType="slide" onRequestClose={closeModal} statusBarTranslucent visible={visible}>
    <View style={styles.screen}>
      <FontAwesome accessibilityElementsHidden aria-hidden color={COLORS.strawberry.p100} name="warning" size={100} />
      <CustomText accessibilityRole="alert" style={styles.text}>
        {savingFailed}
      </CustomText>
      <FullWidthRoundButton onPress={closeModal} text="Done" />
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 32,
    backgroundColor: COLORS.white,
  },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
