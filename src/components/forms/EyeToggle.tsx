import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useTexts } from '@/i18n/useTexts';

interface Props {
  /** What a press does to the password. */
  mode: 'show' | 'hide';
  /** By default it shows what a press does, too. */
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
  // As wide as a finger: it extends into the padding of the box.
  toggle: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
});
