/*
 * Draws a small button with a single line of text and passes presses on to its owner, which also
 * keeps the busy state. While busy, the button is dimmed and disabled, so that a second press
 * cannot start the action again.
 */
import { Pressable, StyleSheet } from 'react-native';

import { containerStyle, labelStyle } from '@/components/buttonLooks';
import { CustomText } from '@/components/CustomText';

interface Props {
  label: string;
  onPress: () => void;
  /**
   * Can be left out if the owner has nothing to wait for, as in `ShareRedemptionButton`.
   */
  isBusy?: boolean;
}

/** The small filled button with which a card lets the viewer share. */
export const ShareButton = ({ label, onPress, isBusy = false }: Props) => (
  <Pressable
    accessibilityRole="button"
    aria-busy={isBusy}
    disabled={isBusy}
    hitSlop={8}
    onPress={onPress}
    style={({ pressed }) => [styles.button, containerStyle('primary'), (pressed || isBusy) && styles.quiet]}
    testID="button"
  >
    <CustomText adjustsFontSizeToFit numberOfLines={1} style={[styles.label, labelStyle('primary')]} testID="text">
      {label}
    </CustomText>
  </Pressable>
);

/**
 * At the minimum height of 28, the `hitSlop` of 8 above and below makes an area of 44 that can be
 * pressed.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 28,
    paddingVertical: 4,
    // The Portuguese word is as wide as the button.
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
  },
  quiet: { opacity: 0.6 },
  label: { fontSize: 12, textAlign: 'center' },
});
