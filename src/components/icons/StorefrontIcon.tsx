import { Path } from 'react-native-svg';

import { LineDrawing, type DrawingProps } from './LineDrawing';

/** A shop with its awning. */
export const StorefrontIcon = ({ color = 'black', ...drawing }: DrawingProps) => (
  <LineDrawing line={color} {...drawing}>
    <Path d="M4.5 4h15l2 5.5a3.2 3.2 0 0 1-6.3.6 3.2 3.2 0 0 1-6.4 0 3.2 3.2 0 0 1-6.3-.6Z" />
    <Path d="M4.5 13v7h15v-7M9.5 20v-4.5h5V20" />
  </LineDrawing>
);
