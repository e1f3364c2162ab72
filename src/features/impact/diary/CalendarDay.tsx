/*
 * Draws one cell of the month grid, a number on a round disc, and leaves it to the caller to say
 * what a press does. The colours come from style arrays in which a later entry overrides an
 * earlier one, so their order matters.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  day: number;
  isToday: boolean;
  hasNote: boolean;
  /** Missing for future days. */
  onPress?: () => void;
}

export function CalendarDay({ day, isToday, hasNote, onPress }: Props) {
  // White digits need a coloured disc behind them. If today has a note, `noted` comes after
  // `today` and its colour wins.
  const isFilled = hasNote || isToday;
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={hasNote}
      disabled={!onPress}
      onPress={onPress}
      style={styles.cell}
      testID={hasNote ? 'day with a note' : undefined}
    >
      <View style={[styles.disc, isToday && styles.today, hasNote && styles.noted]}>
        <CustomText style={[styles.number, isFilled && styles.filled, !onPress && styles.later]}>{day}</CustomText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
  today: { backgroundColor: COLORS.tangerine.p100 },
  noted: { backgroundColor: COLORS.pesto.p100 },
  number: { fontFamily: FONTS.Montserrat[500], color: COLORS.liquorice.p100 },
  filled: { color: COLORS.white },
  later: { color: COLORS.liquorice.p50 },
});
