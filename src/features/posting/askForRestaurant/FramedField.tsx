import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { SharedTextInput } from '@/components/forms/SharedTextInput';

interface Props extends ComponentProps<typeof SharedTextInput> {
  label: string;
  error?: string;
}

/** A text field with its label above and its error below. */
export const FramedField = ({ label, error, style, ...input }: Props) => (
  <View>
    <CustomText style={styles.label}>{label}</CustomText>
    <SharedTextInput accessibilityLabel={label} style={[styles.field, error && styles.wrong, style]} {...input} />
    <ErrorLine>{error}</ErrorLine>
  </View>
);

const styles = StyleSheet.create({
  label: { marginBottom: 8, fontFamily: FONTS.Montserrat[600], lineHeight: 20, color: COLORS.liquorice.p100 },
  field: { height: 48, paddingHorizontal: 12, borderWidth: 1, borderColor: COLORS.liquorice.p50, borderRadius: 8 },
  wrong: { borderColor: COLORS.strawberry.p100 },
});
