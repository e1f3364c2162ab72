import { Pressable, StyleSheet } from 'react-native';

import { containerStyle, labelStyle } from '@/components/buttonLooks';
import { CustomText } from '@/components/CustomText';

interface Props {
  label: string;
  isChosen: boolean;
  isBig: boolean;
  onPress: () => void;
}

/** A radio button. `react-native-paper` has one, too, but does not tell screen readers which option is chosen. */
export function Choice({ label, isChosen, isBig, onPress }: Props) {
  const look = isChosen ? 'selected' : 'unselected';
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        isBig && styles.bigButton,
        containerStyle(look),
        pressed && styles.pressed,
      ]}
    >
      <CustomText style={[styles.label, isBig && styles.bigLabel, labelStyle(look)]}>{label}</CustomText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, borderRadius: 4 },
  bigButton: { minHeight: 65 },
  pressed: { opacity: 0.8 },
  label: { fontSize: 16, lineHeight: 22 },
  bigLabel: { fontSize: 18, lineHeight: 26 },
});
