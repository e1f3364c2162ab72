import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';

export interface NextButtonProps {
  /** Hears of every press, also while the button is busy or looks idle: the form says what is missing. */
  handleNext: () => void;
  label?: string;
  canProceed?: boolean;
  isUploadingPhotos?: boolean;
  isUploadingPost?: boolean;
  accessibilityLabel?: string;
  customStyle?: StyleProp<ViewStyle>;
}

/** With the longest of its labels. */
export const NEXT_BUTTON_WIDTH = 112;

/** What leads on, at the right end of a form's header. */
export function NextButton({
  handleNext,
  label,
  canProceed = false,
  isUploadingPhotos = false,
  isUploadingPost = false,
  accessibilityLabel,
  customStyle,
}: NextButtonProps) {
  const isBusy = isUploadingPhotos || isUploadingPost;
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel || label}
      accessibilityRole="button"
      aria-busy={isBusy}
      hitSlop={8}
      onPress={handleNext}
      testID="NextButton"
    >
      <View style={[styles.pill, canProceed && styles.ready, customStyle]}>
        {isBusy ? <Loading size={20} /> : <CustomText style={[styles.label, canProceed && styles.readyLabel]}>{label}</CustomText>}
      </View>
    </Pressable>
  );
}

const { lightGrey, nextButtonGrey } = config.colors.post;

const styles = StyleSheet.create({
  pill: {
    minWidth: 90,
    // The spinner is taller than the letters.
    minHeight: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: lightGrey,
  },
  ready: { backgroundColor: config.colors.nearMe.tangerine },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 14, color: nextButtonGrey },
  readyLabel: { color: COLORS.white },
});
