import { View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path, type SvgProps } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

/** The props of icons that consist of one shape. `style` is for the view around it, the rest for the drawing. */
export interface ShapeProps extends IconProps, Omit<SvgProps, keyof IconProps | 'style'> {
  style?: StyleProp<ViewStyle>;
}

interface Props extends ShapeProps {
  /** The side of the square in which the shape is drawn, or its width and height. */
  box: number | readonly [width: number, height: number];
  /** The outline of the shape, as an SVG path. */
  shape: string;
}

export const ShapeIcon = ({
  box,
  shape,
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
  style,
  ...drawing
}: Props) => (
  <View style={style}>
    <Svg
      height={height}
      viewBox={`0 0 ${typeof box === 'number' ? `${box} ${box}` : box.join(' ')}`}
      width={width}
      {...drawing}
    >
      <Path d={shape} fill={color} />
    </Svg>
  </View>
);
