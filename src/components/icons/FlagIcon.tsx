import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const FlagIcon = (props: ShapeProps) => (
  <ShapeIcon {...props} box={24} shape="M5 2.5h1.8V4h4.6l.7 1.4H19v9.1h-6.4l-.7-1.4H6.8v8.4H5z" />
);
