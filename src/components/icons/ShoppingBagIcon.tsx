/*
 * Draws a shopping bag; `box` and `shape` follow the spread, so props cannot replace them.
 */
import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const ShoppingBagIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M8 7V6a4 4 0 0 1 8 0v1h3.2l1 12.2a1.7 1.7 0 0 1-1.7 1.8h-13a1.7 1.7 0 0 1-1.7-1.8L4.8 7zM9.8 7h4.4V6a2.2 2.2 0 0 0-4.4 0z"
  />
);
