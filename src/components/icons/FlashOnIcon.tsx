import Svg, { Path } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

export const FlashOnIcon = ({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
}: IconProps) => (
  <Svg height={height} viewBox="0 0 40 40" width={width}>
    <Path d="M11.7 3.3v18.4h5v15L28.3 16.7h-6.6l6.6-13.4z" fill={color} />
  </Svg>
);
