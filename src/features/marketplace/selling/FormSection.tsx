/*
 * Puts a heading above its fields, and shares the heading's style with parts of the form that draw
 * their own heading.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  label: string;
  children: ReactNode;
}

/** A part of the listing form under its heading. */
export const FormSection = ({ label, children }: Props) => (
  <View style={styles.section}>
    <CustomText accessibilityRole="header" style={sectionHeading}>
      {label}
    </CustomText>
    {children}
  </View>
);

/**
 * `ListingForm` passes this to `SustainabilityLabels`. It may stand below the component, which
 * reads it only when rendering.
 */
export const sectionHeading = {
  fontFamily: FONTS.Montserrat[600],
  fontSize: 14,
  lineHeight: 20,
  color: COLORS.liquorice.p100,
} as const;

const styles = StyleSheet.create({ section: { gap: 8 } });
