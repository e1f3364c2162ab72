import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

interface Props {
  width?: number;
  height?: number;
}

/** The two leaves of the app's mark. */
export const Flower = ({ width = 91, height = 60 }: Props) => (
  <Svg height={height} viewBox="0 0 91 60" width={width}>
    <Path d="M45 60C22 61 4 44 1 16 29 14 46 32 45 60Z" fill={COLORS.tangerine.p75} />
    <Path d="M45 60C42 27 57 3 90 1 91 34 77 56 45 60Z" fill={COLORS.tangerine.p100} />
  </Svg>
);
