/*
 * Lays out one row: label, hint and value in a column, then a control or an arrow at the end.
 * `onPress` decides whether the same content sits in a button or in a plain view. `SwitchRow`
 * passes a control without `onPress`, so that only the switch reacts to a press.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  label?: string;
  /**
   * An empty text counts as missing and gives way to the placeholder.
   */
  value?: string;
  placeholder?: string;
  /**
   * Not part of the accessibility label of a pressable row.
   */
  hint?: string;
  numberOfLines?: number;
  /** Without it the row cannot be pressed. */
  onPress?: () => void;
  /** Shown at the end instead of the arrow. */
  control?: ReactNode;
  /**
   * Takes effect only together with `onPress`; the plain view does not get it.
   */
  testID?: string;
}

/** One value of the viewer's profile, with its label. */
export function ProfileRow({
  label,
  value,
  placeholder = '',
  hint,
  numberOfLines = 1,
  onPress,
  control,
  testID,
}: Props) {
  // `||` rather than `??`, so that an empty value also falls back. If the placeholder is empty
  // too, the line is left out.
  const shown = value || placeholder;
  const content = (
    <>
      <View style={styles.words}>
        {label !== undefined && <CustomText style={styles.label}>{label}</CustomText>}
        {hint !== undefined && <CustomText style={styles.hint}>{hint}</CustomText>}
        {shown !== '' && (
          <CustomText numberOfLines={numberOfLines} style={[styles.value, !value && styles.placeholder]}>
            {shown}
          </CustomText>
        )}
      </View>
      {control ?? (onPress && <FontAwesome aria-hidden color={COLORS.liquorice.p70} name="angle-right" size={22} />)}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  // The label joins what is shown and skips empty parts: "Name" and "Robin" give "Name, Robin",
  // and a row without a label gives just "Robin".
  return (
    <Pressable
      accessibilityLabel={[label, shown].filter(Boolean).join(', ')}
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={testID}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLORS.liquorice.p40,
  },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  words: { flex: 1, gap: 2 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 14, lineHeight: 20, color: COLORS.liquorice.p100 },
  hint: { fontSize: 12, lineHeight: 16, color: COLORS.liquorice.p70 },
  value: { fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
  placeholder: { color: COLORS.liquorice.p70 },
});
