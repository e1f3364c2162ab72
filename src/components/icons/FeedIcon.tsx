import { Path } from 'react-native-svg';

import { greyIfWhite } from './greyIfWhite';
import { LineDrawing, type DrawingProps } from './LineDrawing';

/** A house with a sprout in its door. */
export function FeedIcon({ color = 'white', ...drawing }: DrawingProps) {
  return (
    <LineDrawing line={greyIfWhite(color)} {...drawing}>
      <Path d="M3.5 11 12 3.5l8.5 7.5" />
      <Path d="M5.5 9.5V19a1.5 1.5 0 0 0 1.5 1.5h10a1.5 1.5 0 0 0 1.5-1.5V9.5" />
      <Path d="M12 20.5v-5.5" />
      <Path d="M12 15c0-2.2 1.4-3.6 3.6-3.6 0 2.2-1.4 3.6-3.6 3.6Z" />
    </LineDrawing>
  );
}
