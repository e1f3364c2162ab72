import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { type ButtonLook, containerStyle, labelStyle } from '@/components/buttonLooks';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';

const sizes = {
  small: { height: 32, label: { fontSize: 12, lineHeight: 16 } },
  normal: { height: 48, label: { fontSize: 16, lineHeight: 20 } },
  large: { height: 65, label: { fontSize: 18, lineHeight: 24 } },
};

const modes = { contained: 'primary', outlined: 'outlined', text: 'bare' } satisfies Record<string, ButtonLook>;

interface Props extends Omit<PressableProps, 'children' | 'style'> {
  mode?: keyof typeof modes;
  size?: keyof typeof sizes;
  disabled?: boolean;
  loading?: boolean;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: string;
}

/** The button of the sign-up screens. Unlike `components/Button`, it shows a spinner while it is busy. */
export function Button({
  mode = 'contained',
  size = 'normal',
  disabled = false,
  loading = false,
  icon,
  style,
  children,
  ...pressable
}: Props) {
  const look = disabled && mode !== 'text' ? 'disabled' : modes[mode];
  const label = labelStyle(look);
  return (
    <Pressable
      accessibilityRole="button"
      {...pressable}
      aria-busy={loading}
      disabled={disabled}
      style={({ pressed }) => [
        styles.button,
        containerStyle(look),
        { minHeight: sizes[size].height },
        pressed && styles.pressed,
        style,
      ]}
    >
      {loading ? <Loading color={label.color} size={18} /> : icon}
      <CustomText style={[styles.label, sizes[size].label, label]}>{children}</CustomText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderRadius: 4,
  },
  pressed: { opacity: 0.8 },
  label: { flexShrink: 1, textAlign: 'center' },
});
