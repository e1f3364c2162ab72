/*
 * Draws one line of the settings: a label, then optionally a value, a spinner and an arrow. The
 * same content goes into a plain view or into a pressable one, depending on whether there is a
 * handler.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';

interface Props {
  label: string;
  /** What is chosen at present. */
  value?: string;
  /** Shows an arrow, for rows that open another screen. */
  hasChevron?: boolean;
  /**
   * Shows a spinner and disables the press, which keeps an action from starting twice while it
   * runs.
   */
  isBusy?: boolean;
  /** Without it the row cannot be pressed. */
  onPress?: () => void;
}

/** A line of the settings. */
export function SettingsRow({ label, value, hasChevron = false, isBusy = false, onPress }: Props) {
  // The value is compared with undefined, so an empty string still takes its place in the row.
  const content = (
    <>
      <CustomText style={styles.label}>{label}</CustomText>
      {value !== undefined && <CustomText style={styles.value}>{value}</CustomText>}
      {isBusy && <Loading color={COLORS.tangerine.p100} size={20} />}
      {hasChevron && <FontAwesome aria-hidden color={COLORS.liquorice.p70} name="angle-right" size={22} />}
    </>
  );
  // A plain view, so screen readers do not announce a button that does nothing.
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      accessibilityLabel={value === undefined ? label : `${label}, ${value}`}
      accessibilityRole="button"
      aria-busy={isBusy}
      disabled={isBusy}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

/**
 * The label takes the free width, which pushes value, spinner and arrow to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  label: { flex: 1, fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
  value: { flexShrink: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: COLORS.liquorice.p70 },
});
