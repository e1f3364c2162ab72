import { config } from '@/app/config';
import { Stars } from '@/components/Stars';

interface Props {
  /** From 0 to 5. Half a star is shown for a fraction above 0.5. */
  score?: number | null;
  size?: number;
  color?: string;
}

/** The overall score of a review, as five stars. */
export function Overall({ score, size = 16, color = config.colors.black }: Props) {
  const reached = Math.min(Math.max(score || 0, 0), 5);
  const whole = Math.floor(reached);
  return (
    <Stars
      accessibilityLabel={`${Math.round(reached * 10) / 10} / 5`}
      color={color}
      filled={reached - whole > 0.5 ? whole + 0.5 : whole}
      size={size}
    />
  );
}
