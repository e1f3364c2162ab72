/*
 * Puts a title above the rows it is given. The title has the role of a header, so screen readers
 * can jump from section to section.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  title: string;
  children: ReactNode;
}

/** Some rows of the settings that belong together. */
export const SettingsSection = ({ title, children }: Props) => (
  <View style={styles.section}>
    <CustomText accessibilityRole="header" style={styles.title}>
      {title}
    </CustomText>
    {children}
  </View>
);

/**
 * The title's horizontal padding of 16 equals that of a settings row, so both start at the same
 * left edge.
 */
const styles = StyleSheet.create({
  section: { paddingTop: 24 },
  title: {
    marginBottom: 4,
    paddingHorizontal: 16,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 18,
    lineHeight: 24,
    color: COLORS.liquorice.p100,
  },
});
