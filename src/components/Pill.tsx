/*
 * Draws a grey row with a label and, unless turned off, a chevron at its end. Props that it does
 * not use itself go on to the `Pressable`, after the default role, so a caller can replace that
 * role too.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { CustomText } from './CustomText';
import { ChevronRightIcon } from './icons/ChevronRightIcon';

/**
 * `Pressable` also accepts functions of the pressed state for these two props, but here they go to
 * a plain `View` and a text, so both are declared anew without that form.
 */
interface Props extends Omit<PressableProps, 'children' | 'style'> {
  chevron?: boolean;
  /** Changes the look only: the row can still be pressed. */
  loading?: boolean;
  /**
   * Applied to the inner row after the other styles, so it also overrides the background for
   * loading.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A grey row that can be pressed. */
export const Pill = ({ chevron = true, loading = false, style, children, ...pressable }: Props) => (
  <Pressable accessibilityRole="button" {...pressable}>
    <View style={[styles.row, loading && styles.loadingRow, style]}>
      <CustomText style={[styles.label, loading && styles.loadingLabel]}>{children}</CustomText>
      {chevron && <ChevronRightIcon color={COLORS.liquorice.p100} height={24} width={24} />}
    </View>
  </Pressable>
);

/**
 * The label may shrink, so a long text wraps and the row grows beyond its minimum height, instead
 * of the chevron being pushed out.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    marginBottom: 10,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: COLORS.liquorice.p20,
    borderRadius: 8,
  },
  loadingRow: { backgroundColor: COLORS.liquorice.p10 },
  label: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], lineHeight: 20, color: COLORS.liquorice.p100 },
  loadingLabel: { color: COLORS.liquorice.p70 },
});
