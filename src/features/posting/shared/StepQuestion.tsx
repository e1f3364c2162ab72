import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

/** The question at the top of a step of a new review. */
export const StepQuestion = ({ children }: { children: string }) => (
  <CustomText accessibilityRole="header" style={styles.question}>
    {children}
  </CustomText>
);

const styles = StyleSheet.create({
  question: { fontFamily: FONTS.Montserrat[700], fontSize: 20, lineHeight: 26, color: COLORS.liquorice.p100 },
});
