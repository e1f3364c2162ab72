import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, TouchableOpacity, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { CustomText } from './CustomText';

interface Props {
  label: string;
  isActive: boolean;
  onPress: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  height?: number;
  testID?: string;
  /** A mark on the pill. */
  children?: ReactNode;
}

/** One of the sections that a page can show; pills in a row stand 8 apart. */
export const SectionPill = ({ label, isActive, onPress, onLayout, height = 32, testID, children }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-selected={isActive}
    onLayout={onLayout}
    onPress={onPress}
    style={styles.touchable}
    testID={testID}
  >
    <View style={[styles.pill, { height }, isActive && styles.activePill]}>
      <CustomText style={[styles.label, isActive && styles.activeLabel]}>{label}</CustomText>
      {children}
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  touchable: { height: 44, justifyContent: 'center', marginRight: 8 },
  pill: {
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: COLORS.white,
    borderColor: COLORS.liquorice.p60,
    borderRadius: 16,
    borderWidth: 1,
  },
  activePill: { backgroundColor: COLORS.tangerine.p100, borderColor: COLORS.tangerine.p100 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 14, color: COLORS.liquorice.p100 },
  activeLabel: { color: COLORS.white },
});
