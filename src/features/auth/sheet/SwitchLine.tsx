import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  question: string;
  action: string;
  onPress: () => void;
}

/** Leads from one tab of the sheet to the other. */
export const SwitchLine = ({ question, action, onPress }: Props) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.line}>
    <CustomText style={styles.text}>
      {question} <CustomText style={[styles.text, styles.action]}>{action}</CustomText>
    </CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  line: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  text: { lineHeight: 20, textAlign: 'center', color: COLORS.tangerine.p100 },
  action: { fontFamily: FONTS.Montserrat[600] },
});
