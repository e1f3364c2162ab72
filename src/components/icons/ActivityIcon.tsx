import Svg, { G, Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

import { isItWhite } from '../isItWhite';

interface Props {
  size?: number;
  color?: string;
}

/** A bell. */
export const ActivityIcon = ({ size = 24, color = 'white' }: Props) => (
  <Svg height={size} viewBox="0 0 24 24" width={size}>
    <G
      fill="none"
      stroke={isItWhite(color) ? COLORS.grey.p80 : color}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.5}
    >
      <Path d="M5.5 16.5c1-1.4 1.5-3 1.5-5.7C7 7.6 9.2 5 12 5s5 2.6 5 5.8c0 2.7.5 4.3 1.5 5.7Z" />
      <Path d="M10 19c.3 1 1.1 1.5 2 1.5s1.7-.5 2-1.5" />
      <Path d="M12 5V3.5" />
    </G>
  </Svg>
);
