import { Circle, Path } from 'react-native-svg';

import { greyIfWhite } from './greyIfWhite';
import { LineDrawing, type DrawingProps } from './LineDrawing';

export function ProfileIcon({ color = 'white', ...drawing }: DrawingProps) {
  return (
    <LineDrawing line={greyIfWhite(color)} {...drawing}>
      <Circle cx={12} cy={8} r={4} />
      <Path d="M4.5 20.5c.4-4 3.4-6.5 7.5-6.5s7.1 2.5 7.5 6.5" />
    </LineDrawing>
  );
}
