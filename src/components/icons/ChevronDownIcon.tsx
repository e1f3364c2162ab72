import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

export function ChevronDownIcon({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
}: IconProps) {
  return (
    <View>
      <Svg height={height} viewBox="0 0 10 10" width={width}>
        <Path d="M2 2.5 5 5.5 8 2.5 9 3.5 5 7.5 1 3.5z" fill={color} />
      </Svg>
    </View>
  );
}
