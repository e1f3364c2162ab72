/*
 * Stacks a bold label, an optional explanation and the field for the answer, 8 apart. The label
 * has the header role, so screen readers can jump from question to question.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  label: string;
  /**
   * Left out only when undefined: an empty string would still render a line and take up a gap.
   */
  explanation?: string;
  children: ReactNode;
}

/** A question, with the field for its answer as children. */
export const Question = ({ label, explanation, children }: Props) => (
  <View style={styles.question}>
    <CustomText accessibilityRole="header" style={styles.label}>
      {label}
    </CustomText>
    {explanation !== undefined && <CustomText style={styles.explanation}>{explanation}</CustomText>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  question: { gap: 8 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
  explanation: { lineHeight: 20, color: COLORS.liquorice.p70 },
});
