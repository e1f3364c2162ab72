/*
 * Renders a section heading that screen readers announce as a header.
 */
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

/** The heading of a part of the impact tab. */
export const SectionTitle = ({ children }: { children: string }) => (
  <CustomText accessibilityRole="header" style={styles.title}>
    {children}
  </CustomText>
);

/**
 * The gap between two parts of the tab comes from this top margin, so the parts need none of their
 * own.
 */
const styles = StyleSheet.create({
  title: {
    marginTop: 32,
    marginBottom: 12,
    paddingHorizontal: 16,
    fontFamily: FONTS.Montserrat[700],
    fontSize: 20,
    lineHeight: 26,
    color: COLORS.liquorice.p100,
  },
});
