import { View } from 'react-native';
import { Path } from 'react-native-svg';

import { iconDefaults } from './iconProps';
import { LineDrawing } from './LineDrawing';
import type { ShapeProps } from './ShapeIcon';

/** An arrow that leads out to the right. */
export const ShareIcon = ({ height = iconDefaults.height, width = iconDefaults.width, color = iconDefaults.color, style, ...drawing }: ShapeProps) => (
  <View style={style}>
    <LineDrawing height={height} line={color} width={width} {...drawing}>
      <Path d="M13.8 4.2 23 11.5l-9.2 7.3v-4.4C8 14.3 4 16 1 20.2c1-6.4 5.6-11 12.8-11.6z" />
    </LineDrawing>
  </View>
);
