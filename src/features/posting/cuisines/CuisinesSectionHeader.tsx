import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

/** The heading of the cuisines, which stays at the top while they are scrolled. */
export const CuisinesSectionHeader = ({ title }: { title: string }) => (
  <CustomText accessibilityRole="header" style={styles.title}>
    {title}
  </CustomText>
);

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 16,
    lineHeight: 24,
    color: COLORS.liquorice.p100,
    backgroundColor: COLORS.white,
  },
});
