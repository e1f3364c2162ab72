import Svg, { Path } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

export const CheckIcon = ({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
}: IconProps) => (
  <Svg height={height} viewBox="0 0 24 24" width={width}>
    <Path d="M9 16.2 4.8 12l-1.4 1.4L9 19 21 7l-1.4-1.4z" fill={color} />
  </Svg>
);
