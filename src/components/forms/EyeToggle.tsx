import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useTexts } from '@/i18n/useTexts';

interface Props {
  /** What a press does to the password. */
  mode: 'show' | 'hide';
  onPress: () => void;
}

export function EyeToggle({ mode, onPress }: Props) {
  const texts = useTexts().logIn;
  return (
    <Pressable accessibilityLabel={texts[mode]} accessibilityRole="button" onPress={onPress} style={styles.toggle}>
      <FontAwesome aria-hidden color={COLORS.liquorice.p80} name={mode === 'hide' ? 'eye-slash' : 'eye'} size={20} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // As wide as a finger: it extends into the padding of the box.
  toggle: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
});
