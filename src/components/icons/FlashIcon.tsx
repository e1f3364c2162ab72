import { ShapeIcon, type ShapeProps } from './ShapeIcon';

const shapes = {
  on: 'M11.7 3.3v18.4h5v15L28.3 16.7h-6.6l6.6-13.4z',
  off: 'M28.3 16.7h-6.6l6.6-13.4H11.7v3.6l13.1 13.2zM5.5 7.1l6.2 6.3v8.3h5v15l5.9-10.3 7.3 7.3 2.1-2.1L7.6 5z',
};

/** The bolt of the camera's flash, struck through while it is off. */
export const FlashIcon = ({ isOn, ...props }: ShapeProps & { isOn: boolean }) => (
  <ShapeIcon {...props} box={40} shape={isOn ? shapes.on : shapes.off} />
);
