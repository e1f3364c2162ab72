import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';

interface Props {
  /** From 0 to 5. */
  overall?: number | null;
  size?: number;
  color?: string;
  /** Of the stars that the score does not reach. */
  emptyColor?: string;
  /** Behind each star. */
  spacing?: number;
  /** Leaves no space between the stars. */
  compact?: boolean;
}

const stars = [1, 2, 3, 4, 5];

/** A score in stars, to the nearest half. */
export function OverallRating({
  overall = 0,
  size = 16,
  color = config.colors.black,
  emptyColor = color,
  spacing = 4,
  compact = false,
}: Props) {
  const score = Math.round((overall ?? 0) * 2) / 2;
  const glyphOf = (star: number) => {
    if (score >= star) return 'star';
    return score === star - 0.5 ? 'star-half-o' : 'star-o';
  };
  return (
    <View accessibilityLabel={`${score || 0} / 5`} accessibilityRole="image" accessible style={styles.row}>
      {stars.map((star) => (
        <View key={star} style={{ minWidth: size * 0.93, height: size, marginRight: compact ? 0 : spacing }}>
          <FontAwesome color={score > star - 1 ? color : emptyColor} name={glyphOf(star)} size={size} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
