import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const ChevronDownIcon = (props: ShapeProps) => (
  <ShapeIcon {...props} box={10} shape="M2 2.5 5 5.5 8 2.5 9 3.5 5 7.5 1 3.5z" />
);
