import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const ChevronRightIcon = (props: ShapeProps) => (
  <ShapeIcon {...props} box={24} shape="M14 2 12 3.5 20.8 12 12 20.5l2 1.5L24 12z" />
);
