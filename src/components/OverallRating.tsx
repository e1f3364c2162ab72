import { config } from '@/app/config';

import { Stars } from './Stars';

interface Props {
  /** From 0 to 5. */
  overall?: number | null;
  size?: number;
  color?: string;
  /** The colour of the stars that the score does not reach. */
  emptyColor?: string;
  /** The space between two stars. */
  spacing?: number;
  /** Leaves no space between the stars. */
  compact?: boolean;
}

/** A score in stars, to the nearest half. */
export function OverallRating({
  overall = 0,
  size = 16,
  color = config.colors.black,
  emptyColor,
  spacing = 4,
  compact = false,
}: Props) {
  const score = Math.round((overall ?? 0) * 2) / 2 || 0;
  return (
    <Stars
      accessibilityLabel={`${score} / 5`}
      color={color}
      emptyColor={emptyColor}
      filled={Math.min(Math.max(score, 0), 5)}
      size={size}
      spacing={compact ? 0 : spacing}
    />
  );
}
