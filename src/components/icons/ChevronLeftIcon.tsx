import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const ChevronLeftIcon = (props: ShapeProps) => (
  <ShapeIcon {...props} box={24} shape="m10 2 2 1.5L3.2 12l8.8 8.5-2 1.5L0 12z" />
);
