import Svg, { Circle } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

export const CameraCaptureIcon = ({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
}: IconProps) => (
  <Svg height={height} viewBox="0 0 72 73" width={width}>
    <Circle cx={36} cy={36.5} fill="none" r={34} stroke={color} strokeWidth={4} />
    <Circle cx={36} cy={36.5} fill={color} r={30} />
  </Svg>
);
