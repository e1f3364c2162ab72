/*
 * Draws one pressable line of text, cut off at its end when it is too long. A caller's label
 * replaces that text for screen readers, so the text is passed as the hint too and stays available
 * to them.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';

import { FONTS } from '@/app/constants/fonts';

import { CustomText } from './CustomText';

interface Props {
  copy: string;
  onPress: () => void;
  accessibilityLabel?: string;
}

/** The row for one action in the sheet of a `BottomSheet`. */
export const BottomSheetButton = ({ copy, onPress, accessibilityLabel }: Props) => (
  <TouchableOpacity
    accessibilityHint={copy}
    accessibilityLabel={accessibilityLabel}
    accessibilityRole="button"
    onPress={onPress}
    style={styles.row}
  >
    <CustomText numberOfLines={1} style={styles.text}>
      {copy}
    </CustomText>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { paddingVertical: 16 },
  text: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 24 },
});
