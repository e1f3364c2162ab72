import { Circle, Path } from 'react-native-svg';

import { LineDrawing, type DrawingProps } from './LineDrawing';

/** A cogwheel. */
export const SettingsIcon = ({ color = 'black', ...drawing }: DrawingProps) => (
  <LineDrawing line={color} {...drawing}>
    <Circle cx={12} cy={12} r={3.2} />
    <Path d="M10.2 2.8h3.6l.6 2.6 1.9 1.1 2.6-.8 1.8 3.1-2 1.8v2.2l2 1.8-1.8 3.1-2.6-.8-1.9 1.1-.6 2.6h-3.6l-.6-2.6-1.9-1.1-2.6.8-1.8-3.1 2-1.8v-2.2l-2-1.8 1.8-3.1 2.6.8 1.9-1.1z" />
  </LineDrawing>
);
