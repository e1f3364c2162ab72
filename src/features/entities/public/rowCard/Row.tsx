import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  picture: ReactNode;
  /** Without this function, the row cannot be pressed. */
  onPress?: () => void;
  /** Spreads the lines over the whole height of the row. */
  isSpread?: boolean;
  children: ReactNode;
}

/** A picture with some lines of text beside it, all inside one button. */
export const Row = ({ picture, onPress, isSpread = false, children }: Props) => (
  <Pressable
    accessibilityRole={onPress && 'button'}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    {picture}
    <View style={[styles.lines, isSpread && styles.spreadLines]}>{children}</View>
  </Pressable>
);

type TextProps = ComponentProps<typeof CustomText>;

export const RowTitle = ({ style, ...props }: TextProps) => (
  <CustomText numberOfLines={1} {...props} style={[styles.title, style]} />
);

export const RowText = ({ style, ...props }: TextProps) => (
  <CustomText numberOfLines={1} {...props} style={[styles.text, style]} />
);

/** A line of several pieces. */
export const RowLine = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

interface IconProps {
  name: ComponentProps<typeof FontAwesome>['name'];
  color?: string;
  size?: number;
}

export const RowIcon = ({ name, color = COLORS.liquorice.p70, size = 12 }: IconProps) => (
  <FontAwesome accessibilityElementsHidden aria-hidden color={color} name={name} size={size} />
);

/** A name, with a check mark if it is verified. */
export const CheckedTitle = ({ isChecked, children }: { isChecked: boolean; children: string }) => (
  <RowLine>
    {isChecked && <RowIcon color={COLORS.ocean.p100} name="check-circle" size={14} />}
    <RowTitle>{children}</RowTitle>
  </RowLine>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', borderRadius: 4, overflow: 'hidden' },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  // Four lines are as high as the picture.
  lines: { flex: 1, minHeight: 80, justifyContent: 'center', gap: 1, paddingHorizontal: 12, paddingVertical: 3 },
  spreadLines: { justifyContent: 'space-between' },
  title: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], lineHeight: 19, color: COLORS.liquorice.p100 },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 17, color: COLORS.liquorice.p80 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
