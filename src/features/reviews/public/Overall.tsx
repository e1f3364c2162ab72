import Svg, { Path } from 'react-native-svg';

import { config } from '@/app/config';

interface Props {
  /** From 0 to 5; half a star stands for more than a half. */
  score?: number | null;
  size?: number;
  color?: string;
}

/** The corners of a star around its middle, from the top on: five far ones, and one between each two. */
const corners = Array.from({ length: 10 }, (_, corner) => {
  const angle = (corner / 5 - 0.5) * Math.PI;
  const distance = corner % 2 ? 4.5 : 10;
  return [distance * Math.cos(angle), distance * Math.sin(angle)] as const;
});
const leftCorners = [...corners.slice(5), ...corners.slice(0, 1)];

/** One shape for each of the five places; a star has 24 units. */
const inPlaces = (shape: typeof corners) =>
  [12, 36, 60, 84, 108].map((middle) => {
    const points = shape.map(([x, y]) => `${(middle + x).toFixed(1)} ${(12.8 + y).toFixed(1)}`);
    return `M${points.join('L')}z`;
  });
const stars = inPlaces(corners);
const halfStars = inPlaces(leftCorners);
const outlines = stars.join('');

/** The score that a review gives in all, as five stars. */
export function Overall({ score, size = 16, color = config.colors.black }: Props) {
  const reached = Math.min(Math.max(score || 0, 0), 5);
  const whole = Math.floor(reached);
  const half = reached - whole > 0.5 ? halfStars[whole] : '';
  return (
    <Svg
      accessibilityLabel={`${Math.round(reached * 10) / 10} / 5`}
      accessibilityRole="image"
      accessible
      height={size}
      viewBox="0 0 120 24"
      width={size * 5}
    >
      <Path d={outlines} fill="none" stroke={color} strokeLinejoin="round" strokeWidth={1.5} />
      <Path d={stars.slice(0, whole).join('') + half} fill={color} />
    </Svg>
  );
}
