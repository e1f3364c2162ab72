import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const CheckIcon = (props: ShapeProps) => (
  <ShapeIcon {...props} box={24} shape="M9 16.2 4.8 12l-1.4 1.4L9 19 21 7l-1.4-1.4z" />
);
