import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

export function CloseIcon({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
}: IconProps) {
  return (
    <View>
      <Svg height={height} viewBox="0 0 24 24" width={width}>
        <Path
          d="M1.4 3 9 10.6 16.6 3 18 4.4 10.4 12l7.6 7.6-1.4 1.4L9 13.4 1.4 21 0 19.6 7.6 12 0 4.4z"
          fill={color}
        />
      </Svg>
    </View>
  );
}
