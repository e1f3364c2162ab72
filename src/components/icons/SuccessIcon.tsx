import Svg, { Circle, Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

/** A white tick on a green disc. */
export const SuccessIcon = ({ size }: { size: number }) => (
  <Svg height={size} viewBox="0 0 24 24" width={size}>
    <Circle cx={12} cy={12} fill={COLORS.pesto.p75} r={11} />
    <Path
      d="m7.2 12.4 3.3 3.3 6.4-7"
      fill="none"
      stroke={COLORS.white}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={2.2}
    />
  </Svg>
);
