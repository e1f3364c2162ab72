import { config } from '@/app/config';
import { Stars } from '@/components/Stars';

interface Props {
  /** From 0 to 5; half a star stands for more than a half. */
  score?: number | null;
  size?: number;
  color?: string;
}

/** The score that a review gives in all, as five stars. */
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
