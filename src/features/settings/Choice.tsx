import { Pressable, StyleSheet } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { looks } from '@/components/Button';
import { CustomText } from '@/components/CustomText';

interface Props {
  label: string;
  isChosen: boolean;
  isBig: boolean;
  onPress: () => void;
}

/** A button of which only one is chosen. The kit's own does not tell screen readers which one it is. */
export function Choice({ label, isChosen, isBig, onPress }: Props) {
  const look = looks[isChosen ? 'selected' : 'unselected'];
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        isBig && styles.bigButton,
        { backgroundColor: look.container },
        pressed && styles.pressed,
      ]}
    >
      <CustomText style={[styles.label, isBig && styles.bigLabel, { color: look.label }]}>{label}</CustomText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, borderRadius: 4 },
  bigButton: { minHeight: 65 },
  pressed: { opacity: 0.8 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
  bigLabel: { fontSize: 18, lineHeight: 26 },
});
