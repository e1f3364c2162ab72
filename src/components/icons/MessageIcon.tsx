import { Path } from 'react-native-svg';

import { LineDrawing, type DrawingProps } from './LineDrawing';

/** One speech bubble. */
export const MessageIcon = ({ color = 'black', ...drawing }: DrawingProps) => (
  <LineDrawing line={color} {...drawing}>
    <Path d="M5 4h14a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H7.5L3 21V6a2 2 0 0 1 2-2Z" />
  </LineDrawing>
);
