import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** For something that is saved. */
export const BookmarkSolidIcon = (props: ShapeProps) => (
  <ShapeIcon {...props} box={24} shape="M6.5 3h11A1.5 1.5 0 0 1 19 4.5V21l-7-5-7 5V4.5A1.5 1.5 0 0 1 6.5 3z" />
);
