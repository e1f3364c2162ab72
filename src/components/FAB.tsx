/*
 * Draws a round button with a plus sign, fixed 16 points from the right and lower edges of its
 * parent. Callers' props are spread after the role, so they can replace it, but `style` is left
 * out of the type and set last.
 */
import { Pressable, StyleSheet, type PressableProps } from 'react-native';

import { COLORS } from '@/app/constants/colors';

import { buttonLooks } from './buttonLooks';
import { PlusIcon } from './icons/PlusIcon';

/** The floating action button in the lower right corner of a page, which begins something new. */
export const FAB = (props: Omit<PressableProps, 'children' | 'style'>) => (
  <Pressable
    accessibilityRole="button"
    {...props}
    style={({ pressed }) => [styles.button, pressed && styles.pressed, props.disabled && styles.disabled]}
  >
    <PlusIcon color={buttonLooks.primary.label} height={28} width={28} />
  </Pressable>
);

/**
 * Later entries of the style list win, so the disabled colour also beats the pressed one.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 16,
    bottom: 16,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: buttonLooks.primary.container,
    boxShadow: '0 3px 8px rgba(0, 0, 0, 0.3)',
  },
  pressed: { backgroundColor: COLORS.tangerine.p125 },
  disabled: { backgroundColor: COLORS.tangerine.p50 },
});
