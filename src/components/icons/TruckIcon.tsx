/*
 * Draws a truck from lines, with a path for the body and two circles for the wheels; `color` falls
 * back to black.
 */
import { Circle, Path } from 'react-native-svg';

import { LineDrawing, type DrawingProps } from './LineDrawing';

export const TruckIcon = ({ color = 'black', ...drawing }: DrawingProps) => (
  <LineDrawing line={color} {...drawing}>
    <Path d="M4.3 17H2.5V6h12v11H9.2M14.5 9.5h3.700l3.300 3.700V17h-1.800M14.800 17h-.3" />
    <Circle cx={6.7} cy={17.5} r={2.2} />
    <Circle cx={17.2} cy={17.5} r={2.2} />
  </LineDrawing>
);
