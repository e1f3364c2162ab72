import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Segment<Value> {
  value: Value;
  label: string;
  /** The background of the segment while it is chosen. */
  color: string;
}

interface Props<Value> {
  /** The label for screen readers. */
  question: string;
  segments: readonly Segment<Value>[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
}

/** A few options side by side, of which one can be chosen. The choice can be changed, but not cleared. */
export const Segments = <Value extends string | number>({ question, segments, chosen, onChoose }: Props<Value>) => (
  <View accessibilityLabel={question} accessibilityRole="radiogroup" style={styles.row}>
    {segments.map(({ value, label, color }, index) => {
      const isChosen = value === chosen;
      return (
        <Pressable
          accessibilityRole="radio"
          aria-checked={isChosen}
          key={value}
          onPress={() => onChoose(value)}
          style={[styles.segment, index > 0 && styles.line, isChosen && { backgroundColor: color }]}
        >
          <CustomText style={[styles.label, isChosen && styles.chosenLabel]}>{label}</CustomText>
        </Pressable>
      );
    })}
  </View>
);

const border = { borderColor: COLORS.liquorice.p50 };

const styles = StyleSheet.create({
  row: { ...border, minHeight: 48, flexDirection: 'row', borderWidth: 1, borderRadius: 4, overflow: 'hidden' },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 4 },
  line: { ...border, borderLeftWidth: 1 },
  label: { lineHeight: 18, textAlign: 'center', color: COLORS.liquorice.p100 },
  chosenLabel: { fontFamily: FONTS.Montserrat[600], color: COLORS.white },
});
