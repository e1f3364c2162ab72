/*
 * Draws a five-pointed star on a 40 by 40 grid, scaled to the requested size.
 */
import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const StarIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={40}
    shape="M20.0 3.5 24.8 14.9 37.1 15.9 27.8 24.0 30.6 36.1 20.0 29.7 9.4 36.1 12.2 24.0 2.9 15.9 15.2 14.9z"
  />
);
