import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useTexts } from '@/i18n/useTexts';

interface Props {
  /** Whether a press shows or hides the password. */
  mode: 'show' | 'hide';
  /** By default, the icon also shows what a press does. */
  icon?: 'eye' | 'eye-slash';
  iconSize?: number;
  onPress: () => void;
}

export function EyeToggle({ mode, icon = mode === 'hide' ? 'eye-slash' : 'eye', iconSize = 20, onPress }: Props) {
  const texts = useTexts().logIn;
  return (
    <Pressable accessibilityLabel={texts[mode]} accessibilityRole="button" onPress={onPress} style={styles.toggle}>
      <FontAwesome aria-hidden color={COLORS.liquorice.p80} name={icon} size={iconSize} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Wide enough for a finger: the touch area extends into the padding of the field.
  toggle: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
});
