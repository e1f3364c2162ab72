/*
 * Draws a button with a label, an optional icon and a choice of looks and sizes, and keeps a
 * second press from starting an action that is still running. `useOnePress` wraps the caller's
 * function and reports whether it is busy; that and the caller's `loading` together decide the
 * label colour and whether presses count. Only the `disabled` look disables the `Pressable`
 * itself.
 */
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { type ButtonLook, containerStyle, labelStyle } from './buttonLooks';
import { CustomText } from './CustomText';
import { ArrowRightIcon } from './icons/ArrowRightIcon';
import { MessageIcon } from './icons/MessageIcon';
import { useOnePress } from './useOnePress';

const sizes = {
  normal: { height: 40, label: { fontSize: 16, lineHeight: 20 } },
  big: { height: 65, label: { fontSize: 18, lineHeight: 46 } },
  small: { height: 30, label: { fontSize: 12, lineHeight: 16 } },
};

const icons = { 'arrow-right': ArrowRightIcon, message: MessageIcon };

/** The minimum height of a touch target, in points. */
const MIN_TOUCH_HEIGHT = 44;

/**
 * Stands in both when no `onPress` is given and while the button is loading.
 */
const ignorePress = () => {};

export interface ButtonProps {
  type?: ButtonLook;
  size?: keyof typeof sizes;
  text?: string;
  /** Ignores presses, and changes only the colour of the label. */
  loading?: boolean;
  icon?: keyof typeof icons;
  /** If it returns a promise, the button is loading until that settles. */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

export function Button({
  type = 'primary',
  size = 'normal',
  text,
  loading: isMarkedLoading = false,
  icon,
  onPress = ignorePress,
  style,
  contentStyle,
  testID,
}: ButtonProps) {
  const [press, isBusy] = useOnePress(onPress);
  const loading = isMarkedLoading || isBusy;
  // The height is applied as a minimum, so a label that wraps can make the button taller.
  const { height, label: labelSize } = sizes[size];
  const label = labelStyle(type, loading);
  // Extends the touch area above and below a low button: `small` gets (44 - 30) / 2 = 7 points on
  // each side, `normal` gets 2, and `big`, already 65 high, gets 0 instead of a negative number.
  const beyondEdge = Math.max(0, (MIN_TOUCH_HEIGHT - height) / 2);
  // Stays undefined without an `icon`, and then nothing is drawn before the label.
  const Icon = icon && icons[icon];

  return (
    <Pressable
      accessibilityRole="button"
      disabled={type === 'disabled'}
      hitSlop={{ top: beyondEdge, bottom: beyondEdge }}
      onPress={loading ? ignorePress : press}
      style={({ pressed }) => [
        styles.button,
        containerStyle(type),
        { minHeight: height },
        pressed && !loading && styles.pressed,
        style,
      ]}
      testID={testID}
    >
      <View style={[styles.content, contentStyle]}>
        {Icon && <Icon color={label.color} height={18} width={18} />}
        <CustomText style={[labelSize, styles.label, label]}>{text}</CustomText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 64, justifyContent: 'center', paddingVertical: 4, borderRadius: 4 },
  pressed: { opacity: 0.8 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 8 },
  label: { flexShrink: 1, textAlign: 'center' },
});
