import { Path } from 'react-native-svg';

import { greyIfWhite } from './greyIfWhite';
import { LineDrawing, type DrawingProps } from './LineDrawing';

/** Two speech bubbles. */
export const ChatIcon = ({ color = 'white', ...drawing }: DrawingProps) => (
  <LineDrawing line={greyIfWhite(color)} strokeWidth={1.5} {...drawing}>
    <Path d="M5.5 3.5h9a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2H9l-3.5 3v-3a2 2 0 0 1-2-2v-6a2 2 0 0 1 2-2Z" />
    <Path d="M19 9.3a2 2 0 0 1 1.5 2v5a2 2 0 0 1-2 2v2.7l-3.3-2.7h-3.7a2 2 0 0 1-1.7-1" />
  </LineDrawing>
);
