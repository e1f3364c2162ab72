import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** For something that can be saved. */
export const BookmarkEmptyIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M6.5 3h11A1.5 1.5 0 0 1 19 4.5V21l-7-5-7 5V4.5A1.5 1.5 0 0 1 6.5 3zm0 1.5v13.6l5.5-3.9 5.5 3.9V4.5z"
  />
);
