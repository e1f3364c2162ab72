import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** A `viewBox` that centres the cross. By default the cross is further left, in line with the texts below it. */
export const centredCross = '-3 0 24 24';

export const CloseIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M1.4 3 9 10.6 16.6 3 18 4.4 10.4 12l7.6 7.6-1.4 1.4L9 13.4 1.4 21 0 19.6 7.6 12 0 4.4z"
  />
);
