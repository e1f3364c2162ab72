import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** Two arrows in a circle. */
export const RefreshIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={40}
    shape="M31.7 13.3 25 20h5a10 10 0 0 1-14.7 8.8l-2.4 2.5A13.3 13.3 0 0 0 33.3 20h5zM10 20a10 10 0 0 1 14.7-8.8l2.4-2.5A13.3 13.3 0 0 0 6.7 20h-5l6.6 6.7L15 20z"
  />
);
