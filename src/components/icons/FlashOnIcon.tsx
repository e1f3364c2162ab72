import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const FlashOnIcon = (props: ShapeProps) => (
  <ShapeIcon {...props} box={40} shape="M11.7 3.3v18.4h5v15L28.3 16.7h-6.6l6.6-13.4z" />
);
