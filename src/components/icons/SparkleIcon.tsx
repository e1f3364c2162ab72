/*
 * Draws a large four-pointed star and two smaller ones to its right in one path.
 */
import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const SparkleIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="m10 4 2 5.5 5.5 2-5.5 2-2 5.5-2-5.5-5.5-2 5.5-2zM18.5 2l.9 2.6 2.6.9-2.6.9-.9 2.6-.9-2.6-2.6-.9 2.6-.9zM18.5 15l.9 2.6 2.6.9-2.6.9-.9 2.6-.9-2.6-2.6-.9 2.6-.9z"
  />
);
