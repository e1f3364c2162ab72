import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const EditIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M4 20v-3.8L15.2 5 19 8.8 7.8 20zM16.3 3.9l1.5-1.5a1.2 1.2 0 0 1 1.7 0l2.1 2.1a1.2 1.2 0 0 1 0 1.7l-1.5 1.5z"
  />
);
