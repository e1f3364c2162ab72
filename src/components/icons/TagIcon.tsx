import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** A price tag. */
export const TagIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M3 4.5A1.5 1.5 0 0 1 4.5 3h7.3l9 9a1.5 1.5 0 0 1 0 2.1l-6.7 6.7a1.5 1.5 0 0 1-2.1 0l-9-9zM7.5 5.7a1.8 1.8 0 1 0 0 3.6 1.8 1.8 0 0 0 0-3.6z"
  />
);
