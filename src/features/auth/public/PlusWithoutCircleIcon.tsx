import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

interface Props {
  height?: number;
  width?: number;
  color?: string;
}

export const PlusWithoutCircleIcon = ({ height = 20, width = 20, color = COLORS.liquorice.p100 }: Props) => (
  <Svg height={height} viewBox="0 0 20 20" width={width}>
    <Path d="M8.57143 0H11.4286V8.57143H20V11.4286H11.4286V20H8.57143V11.4286H0V8.57143H8.57143Z" fill={color} />
  </Svg>
);
