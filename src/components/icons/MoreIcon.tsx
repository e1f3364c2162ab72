import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const MoreIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M4 12a2 2 0 1 0 4 0 2 2 0 1 0-4 0zm6 0a2 2 0 1 0 4 0 2 2 0 1 0-4 0zm6 0a2 2 0 1 0 4 0 2 2 0 1 0-4 0z"
  />
);
