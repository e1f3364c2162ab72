/*
 * Stacks a title, an optional subtitle and the section's fields, with a margin that separates it
 * from the next section. Only the title has the header role for screen readers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { CustomText } from './CustomText';

interface Props {
  label: string;
  /**
   * Null and an empty string both leave the subtitle out, along with its margin.
   */
  subtitle?: string | null;
  /**
   * The empty view stands in only for undefined; null draws nothing.
   */
  children?: ReactNode;
}

/** The heading of a section of a form, with the section's fields below it. */
export const Heading = ({ label, subtitle = null, children = <View testID="emptyView" /> }: Props) => (
  <View style={styles.section}>
    <CustomText accessibilityRole="header" style={styles.label}>
      {label}
    </CustomText>
    {Boolean(subtitle) && (
      <CustomText accessibilityLabel="subtitle" style={styles.subtitle}>
        {subtitle}
      </CustomText>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { marginBottom: 12 },
  label: {
    fontFamily: FONTS.Montserrat[700],
    fontSize: 20,
    lineHeight: 24,
    textAlign: 'left',
    color: COLORS.black,
  },
  subtitle: { marginTop: 8, lineHeight: 17, textAlign: 'left', color: COLORS.black },
});
