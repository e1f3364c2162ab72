/*
 * Puts a label, a text input and an error line in one measured box. The box stores its lower edge
 * at each layout, and focusing the input passes that number to the caller, which can then scroll
 * the field into view.
 */
import { type ComponentProps, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { SharedTextInput } from '@/components/forms/SharedTextInput';

/**
 * The input's own onFocus is left out because the one below receives a position instead of an
 * event.
 */
interface Props extends Omit<ComponentProps<typeof SharedTextInput>, 'onFocus'> {
  label: string;
  error?: string;
  /** Called with the position of the field's lower edge in the form. */
  onFocus: (bottom: number) => void;
}

/** A text field with its label above and its error below. */
export function FramedField({ label, error, onFocus, style, ...input }: Props) {
  const bottom = useRef(0);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        // Relative to the parent, so the field must be a direct child of the form's content. A box
        // at 120 that is 90 high gives 210, error line included.
        bottom.current = layout.y + layout.height;
      }}
    >
      <CustomText style={styles.label}>{label}</CustomText>
      <SharedTextInput
        accessibilityLabel={label}
        onFocus={() => onFocus(bottom.current)}
        style={[styles.field, error && styles.wrong, style]}
        {...input}
      />
      <ErrorLine>{error}</ErrorLine>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 8, fontFamily: FONTS.Montserrat[600], lineHeight: 20, color: COLORS.liquorice.p100 },
  field: { height: 48, paddingHorizontal: 12, borderWidth: 1, borderColor: COLORS.liquorice.p50, borderRadius: 8 },
  wrong: { borderColor: COLORS.strawberry.p100 },
});
