import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';

interface Props {
  label?: string;
  accessibilityLabel?: string;
  color: string;
  backgroundColor: string;
  /** Draws a spinner; the pill can be pressed all the same. */
  isBusy: boolean;
  spinnerColor?: string;
  onPress: () => void;
  testID: string;
  style?: StyleProp<ViewStyle>;
}

/** With the longest of its labels. */
export const PILL_WIDTH = 112;

/** What leads on, at the right end of a form's header. */
export function HeaderPill({ label, accessibilityLabel, color, backgroundColor, isBusy, spinnerColor, onPress, testID, style }: Props) {
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel || label}
      accessibilityRole="button"
      aria-busy={isBusy}
      hitSlop={8}
      onPress={onPress}
      testID={testID}
    >
      <View style={[styles.pill, { backgroundColor }, style]}>
        {isBusy ? <Loading color={spinnerColor} size={20} /> : <CustomText style={[styles.label, { color }]}>{label}</CustomText>}
      </View>
    </Pressable>
  );
}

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
  },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 14 },
});
