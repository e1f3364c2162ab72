import { View } from 'react-native';
import { Path } from 'react-native-svg';

import { iconDefaults } from './iconProps';
import { LineDrawing } from './LineDrawing';
import type { ShapeProps } from './ShapeIcon';

/** An arrow that leads out to the right. */
export const ShareIcon = ({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
  style,
  ...drawing
}: ShapeProps) => (
  <View style={style}>
    <LineDrawing height={height} line={color} width={width} {...drawing}>
      <Path d="M13.5 4 23 11.4l-9.5 7.4v-3.9C8 14.8 4.6 16.4 1.6 20 2.2 12.8 6.4 8.3 13.5 7.9z" />
    </LineDrawing>
  </View>
);
