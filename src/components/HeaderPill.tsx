import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { FONTS } from '@/app/constants/fonts';

import { buttonLooks, type ButtonLook } from './buttonLooks';
import { CustomText } from './CustomText';
import { Loading } from './Loading';

interface Props {
  label?: string;
  accessibilityLabel?: string;
  look?: ButtonLook;
  /** Draws a spinner; the pill can be pressed all the same. */
  isBusy?: boolean;
  /** Draws a check mark. */
  isDone?: boolean;
  disabled?: boolean;
  onPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** The button that continues, sends or saves, at the right end of a header. */
export function HeaderPill({
  label,
  accessibilityLabel,
  look = 'primary',
  isBusy = false,
  isDone = false,
  disabled,
  onPress,
  testID,
  style,
}: Props) {
  const { container, label: color } = buttonLooks[look];
  const content = () => {
    if (isBusy) return <Loading color={color} size={20} />;
    if (isDone) return <FontAwesome color={color} name="check" size={16} />;
    return (
      <CustomText numberOfLines={1} style={[styles.label, { color }]}>
        {label}
      </CustomText>
    );
  };
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel || label}
      accessibilityRole="button"
      aria-busy={isBusy}
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      testID={testID}
    >
      <View style={[styles.pill, { backgroundColor: container }, style]}>{content()}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Keeps a long title at a distance.
  button: { marginLeft: 12 },
  pill: {
    minWidth: 90,
    // The spinner is taller than the letters.
    minHeight: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.8 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 14, textAlign: 'center' },
});
