/*
 * Draws a magnifying glass as one filled path, sized and coloured by the props.
 */
import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const SearchIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M10 2a8 8 0 0 1 6.3 12.9l5.4 5.4-1.4 1.4-5.4-5.4A8 8 0 1 1 10 2zm0 2a6 6 0 1 0 0 12 6 6 0 0 0 0-12z"
  />
);
