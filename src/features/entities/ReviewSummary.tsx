/*
 * Draws the share of each star score as a horizontal bar, worked out from a total and a number per
 * score.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { StarIcon } from '@/components/icons/StarIcon';
import type { RatingsBreakdown } from '@/services/entityQueries';

/**
 * Gives both the order of the rows and the keys that are read from the breakdown.
 */
const scores = [5, 4, 3, 2, 1] as const;

/** The percentages of ratings with five stars, four stars and so on. Shows nothing if there are no ratings. */
export function ReviewSummary({ breakdown }: { breakdown: RatingsBreakdown | undefined }) {
  const count = breakdown?.count ?? 0;
  // The negated comparison also catches NaN, which `count <= 0` would let through, so the division
  // below has a positive divisor. With a count of 8, two ratings of five stars give 25, and a
  // score that is absent gives 0.
  if (!breakdown || !(count > 0)) return null;
  return (
    <View style={styles.summary}>
      {scores.map((score) => (
        <Percentage key={score} percent={((breakdown[score] ?? 0) / count) * 100} score={score} />
      ))}
    </View>
  );
}

/**
 * The label is rounded and the bar is not: 1 of 3 ratings is read out as 33% but drawn a full
 * third wide. Rounded labels therefore need not add up to 100.
 */
const Percentage = ({ score, percent }: { score: number; percent: number }) => (
  <View accessibilityLabel={`${score}: ${Math.round(percent)}%`} accessible style={styles.row}>
    <View style={styles.score}>
      <StarIcon color={COLORS.liquorice.p100} height={18} width={18} />
      <CustomText style={styles.number}>{score}</CustomText>
    </View>
    <View style={styles.bar}>
      <View style={[styles.filled, { width: `${percent}%` }]} testID={`rated ${score}`} />
    </View>
  </View>
);

/**
 * `overflow: 'hidden'` cuts the square corners of the filled part to the rounded bar.
 */
const styles = StyleSheet.create({
  summary: { gap: 6, paddingHorizontal: 16, paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  score: { minWidth: 36, flexDirection: 'row', alignItems: 'center', gap: 6 },
  number: { fontFamily: FONTS.Montserrat[600] },
  bar: { flex: 1, height: 12, overflow: 'hidden', borderRadius: 6, backgroundColor: COLORS.liquorice.p30 },
  filled: { height: '100%', backgroundColor: COLORS.black },
});
