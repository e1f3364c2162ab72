/*
 * Draws a thin line as the bottom border of an empty view; `style` comes last, so it can override
 * margins and colour.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';

export const HorizontalLine = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View accessibilityLabel="horizontal line" style={[styles.line, style]} />
);

const styles = StyleSheet.create({
  line: {
    marginHorizontal: 12,
    marginVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.liquorice.p40,
  },
});
