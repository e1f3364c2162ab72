import Svg, { Path } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

export const PlayIcon = ({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
}: IconProps) => (
  <Svg height={height} viewBox="0 0 24 24" width={width}>
    <Path d="M8 5v14l11-7z" fill={color} />
  </Svg>
);
