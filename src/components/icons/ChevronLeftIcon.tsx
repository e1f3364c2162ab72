import { View } from 'react-native';
import Svg, { Path, type SvgProps } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

export function ChevronLeftIcon({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
  ...drawing
}: IconProps & Omit<SvgProps, keyof IconProps>) {
  return (
    <View>
      <Svg height={height} viewBox="0 0 24 24" width={width} {...drawing}>
        <Path d="m10 2 2 1.5L3.2 12l8.8 8.5-2 1.5L0 12z" fill={color} />
      </Svg>
    </View>
  );
}
