import { View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

export function ShareIcon({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
  style,
}: IconProps & { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={style}>
      <Svg height={height} viewBox="0 0 24 24" width={width}>
        <Path
          d="M14.2 2.5 24 11.3l-9.8 8.8v-5.3C7.8 14.6 3.2 16.8 0 21.5c1-6.8 5.4-13 14.2-13.9z"
          fill={color}
        />
      </Svg>
    </View>
  );
}
