import Svg, { Circle } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

const RADIUS = 16;
const LINE_WIDTH = 6;
const SIZE = RADIUS * 2;
/** A stroke is centred on its path, so half of its width lies outside. */
const LINE_RADIUS = RADIUS - LINE_WIDTH / 2;
const CIRCUMFERENCE = 2 * Math.PI * LINE_RADIUS;

const line = { cx: RADIUS, cy: RADIUS, r: LINE_RADIUS, fill: 'none', stroke: COLORS.white, strokeWidth: LINE_WIDTH };

/** How much is done, from 0 to 1, as a ring that fills clockwise from the top. */
export const ProgressRing = ({ ratio }: { ratio: number }) => (
  <Svg height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`} width={SIZE}>
    <Circle {...line} strokeOpacity={0.5} />
    <Circle
      {...line}
      strokeDasharray={[CIRCUMFERENCE, CIRCUMFERENCE]}
      strokeDashoffset={CIRCUMFERENCE * (1 - Math.min(Math.max(ratio, 0), 1))}
      transform={`rotate(-90 ${RADIUS} ${RADIUS})`}
    />
  </Svg>
);
