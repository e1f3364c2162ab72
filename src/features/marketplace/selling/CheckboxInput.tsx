import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { CheckIcon } from '@/components/icons/CheckIcon';

interface Props {
  label: string;
  isChecked: boolean;
  onPress: () => void;
  /** If false, only the box is drawn. Screen readers read the label in any case. */
  showLabel?: boolean;
  /** Shown below the label, inside the pressable area. */
  children?: ReactNode;
}

/** A checkbox with its label, pressable as a whole. */
export const CheckboxInput = ({ label, isChecked, onPress, showLabel = true, children }: Props) => (
  <Pressable
    accessibilityLabel={label}
    accessibilityRole="checkbox"
    aria-checked={isChecked}
    onPress={onPress}
    style={styles.row}
  >
    <View style={[styles.box, isChecked && styles.ticked]}>
      {isChecked && <CheckIcon color={COLORS.white} height={16} width={16} />}
    </View>
    {showLabel && (
      <View style={styles.words}>
        <CustomText style={styles.label}>{label}</CustomText>
        {children}
      </View>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 4, paddingRight: 8 },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: COLORS.liquorice.p60,
    borderRadius: 4,
    borderWidth: 2,
  },
  ticked: { borderColor: COLORS.tangerine.p100, backgroundColor: COLORS.tangerine.p100 },
  words: { flexShrink: 1 },
  label: { lineHeight: 20 },
});
