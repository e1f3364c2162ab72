import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** A burger beside a cup with a straw. */
export const DishIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={40}
    shape="M2 20c0-5.5 4.5-9 11-9s11 3.5 11 9zM2 22.5h22v3.5H2zM2 28.5h22V32a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3zM26 13h5.2l1.6-8.5 4.7-1 .4 2-3.3.7-1.3 6.8H39v2.5h-1.2L36.5 33a2.2 2.2 0 0 1-2.2 2h-7.4c.4-.9.6-1.9.6-3V20c0-1.6-.4-3.1-1.1-4.5H26z"
  />
);
