import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  label: string;
  /** Draws a line below the section. */
  hasBottom?: boolean;
  children: ReactNode;
}

/** A part of the order with its heading. */
export const Section = ({ label, hasBottom = true, children }: Props) => (
  <View style={[styles.section, hasBottom && styles.bottom]}>
    <CustomText accessibilityRole="header" style={styles.label}>
      {label}
    </CustomText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 12, paddingVertical: 20 },
  bottom: { borderBottomWidth: 1, borderBottomColor: COLORS.liquorice.p40 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
});
