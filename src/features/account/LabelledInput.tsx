/*
 * Draws one labelled field of a form and keeps no state of its own. The form that renders it
 * passes in the value, the change handler and the error. The label is also the input's
 * accessibility label, which is how the tests of these forms find a field.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextInputProps, type TextStyle, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { SharedTextInput } from '@/components/forms/SharedTextInput';

/**
 * A "style" prop is ruled out because the remaining props are spread after the input's own style
 * and would replace it.
 */
interface Props extends Omit<TextInputProps, 'style'> {
  label: string;
  error?: string;
  /** Shown at the end of the label's line. */
  beside?: ReactNode;
  /** Shown at the end of the field. */
  end?: ReactNode;
  /**
   * Comes after the base input style, so it can override single values such as the minimum height
   * of 48.
   */
  inputStyle?: StyleProp<TextStyle>;
}

/** A text field with its label above and its error below. */
export const LabelledInput = ({ label, error, beside, end, inputStyle, ...props }: Props) => (
  <View>
    <View style={styles.line}>
      <CustomText style={styles.label}>{label}</CustomText>
      {beside}
    </View>
    <View style={[styles.box, error ? styles.wrongBox : undefined]}>
      <SharedTextInput accessibilityLabel={label} style={[styles.input, inputStyle]} {...props} />
      {end}
    </View>
    <ErrorLine>{error}</ErrorLine>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12, marginBottom: 8 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 14, lineHeight: 20 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 8,
    backgroundColor: COLORS.liquorice.p10,
  },
  wrongBox: { borderColor: COLORS.strawberry.p100 },
  input: { flex: 1, minHeight: 48 },
});
