import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { COPY } from '@/i18n/copy';
import { Modal } from '@/platform/modal';

import { CustomText } from './CustomText';

interface Option {
  /** Also the React key, so each option needs a different label. */
  label: string;
  /** The modal stays open after a press, so this function has to close it. */
  onPressAction: () => void;
}

interface Props {
  visible: boolean;
  language: LanguageCode;
  options: readonly Option[];
  closeModal: () => void;
  showCancel?: boolean;
}

/** A choice that slides up over the screen. */
export function BottomModal({ visible, language, options, closeModal, showCancel = false }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal animationType="slide" onRequestClose={closeModal} statusBarTranslucent transparent visible={visible}>
      <View style={styles.dimming}>
        {/* Also closes the modal when somebody taps an empty area of the panel, which lets such taps through. */}
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={closeModal}
          style={StyleSheet.absoluteFill}
          testID="beside-modal"
        />
        <View pointerEvents="box-none" style={[styles.panel, { paddingBottom: bottom }]}>
          {options.map(({ label, onPressAction }, index) => (
            <TouchableOpacity
              accessibilityRole="button"
              key={label}
              // The options can still be pressed while the panel slides away.
              onPress={visible ? onPressAction : undefined}
              style={[styles.option, (showCancel || index < options.length - 1) && styles.line]}
            >
              <CustomText style={styles.label}>{label}</CustomText>
            </TouchableOpacity>
          ))}
          {showCancel && (
            <TouchableOpacity accessibilityRole="button" onPress={closeModal} style={styles.cancel}>
              <View style={styles.pill}>
                <CustomText numberOfLines={1} style={styles.cancelText}>
                  {COPY[language].app.cancel}
                </CustomText>
              </View>
            </TouchableOpacity>
          )}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  dimming: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.5)' },
  panel: { backgroundColor: COLORS.white },
  option: { padding: 16 },
  line: { borderBottomWidth: 1, borderBottomColor: COLORS.liquorice.p40 },
  label: { fontFamily: FONTS.Montserrat[600] },
  cancel: { alignSelf: 'center', paddingVertical: 12 },
  pill: {
    width: 120,
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: 8,
    backgroundColor: COLORS.liquorice.p40,
    borderRadius: 20,
  },
  cancelText: { textAlign: 'center', color: COLORS.liquorice.p70 },
});
