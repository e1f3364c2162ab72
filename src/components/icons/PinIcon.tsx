import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** A place on the map. */
export const PinIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={[12, 16]}
    shape="M6 0a6 6 0 0 1 6 6c0 4-6 10-6 10S0 10 0 6a6 6 0 0 1 6-6zm0 3.7a2.3 2.3 0 1 0 0 4.6 2.3 2.3 0 0 0 0-4.6z"
  />
);
